import { sharedValue } from '@/datastore/agreed/agreedRows';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { CloudDocument } from '@/datastore/sync/appData/searchPage';
import type { FindCopies } from '@/datastore/sync/merge/fetchCopies';
import { toList, toRecord } from '@/lib/json';
import type { SqlConnection } from '@/platform/database/types';
import { holdsScan } from '../../store/measuredSamples';
import { setDiscarded } from '../../store/setDiscarded';

const hasScans = ({ colorSample }: CloudDocument) => toList(toRecord(colorSample).scans).some(Boolean);

const { jobRunSteps } = QCTable;

/** `known`: of the version that phone and cloud last agreed on. */
const runState = `SELECT max(${holdsScan('samples')}) AS measured, max(${holdsScan('shared')}) AS known,
    min(isDeleted) AS isDiscarded
  FROM (
    SELECT isDeleted, colorSampleJSON AS samples,
      CASE isSynced WHEN 0 THEN ${sharedValue(jobRunSteps, 'colorSampleJSON')} ELSE colorSampleJSON END AS shared
    FROM ${jobRunSteps} WHERE jobRunUUID = ?
  )`;

/** Finds with the samples of a discarded run all others of it: the scan that was discarded may be in another part. */
export const withDiscardedRuns =
  (find: FindCopies): FindCopies =>
  async (query) => {
    const copies = await find(query);
    const discarded = new Set(copies.flatMap(({ isDeleted, jobRunUUID }) => (isDeleted ? jobRunUUID : [])));
    if (discarded.size === 0) return copies;
    const ofRuns = await find({ jobRunUUID: { $in: [...discarded] } });
    return [...copies.filter(({ jobRunUUID }) => !discarded.has(jobRunUUID)), ...ofRuns];
  };

/**
 * Whoever leaves a run that looks empty discards it without being asked. If somebody else has measured in it meanwhile,
 * it stays. A run is gone when whoever discarded it knew of a scan.
 */
export async function keepMeasuredRuns(
  connection: SqlConnection,
  copies: readonly CloudDocument[],
): Promise<void> {
  for (const jobRunUUID of new Set(copies.map((copy) => String(copy.jobRunUUID)))) {
    const copiesOfRun = copies.filter((copy) => copy.jobRunUUID === jobRunUUID);
    const isMeasuredThere = copiesOfRun.some(hasScans);
    const isDiscardedThere = copiesOfRun.some(({ isDeleted }) => Boolean(isDeleted));
    const { rows } = await connection.run(runState, [jobRunUUID]);
    const { measured, known, isDiscarded } = rows[0];
    const isLost = isDiscardedThere
      ? !isDiscarded && measured && !known && !isMeasuredThere
      : isDiscarded && !measured && isMeasuredThere;
    if (isLost) await setDiscarded(connection, [jobRunUUID], 0);
  }
}
