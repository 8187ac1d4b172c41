import { isInList } from '@/datastore/codec/isInList';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection } from '@/platform/database/types';
import { isDiscarded, type Samples } from '../records/isDiscarded';
import { QCJobRun } from '../records/QCJobRun';
import { isLive } from './isLive';
import { isUnfinished } from './isUnfinished';
import { changedNow } from './QCAccess';

const { jobRuns, jobRunSteps } = QCTable;

const filledSlots = `(SELECT count(*) FROM json_each(iif(json_valid(colorSampleJSON), colorSampleJSON, '{}'), '$.scans')
  WHERE type != 'null')`;

/** Of a live run only deleted samples can decide, so that the scans of all others needn't be read. */
const decidingSamples = `SELECT isDeleted, ${filledSlots} AS filledSlots FROM ${jobRunSteps}
  WHERE jobRunUUID = ?1 AND (isDeleted = 1 OR ?2 = 1)`;

/** By what the phone has of it, with samples that are about to be stored. */
export async function isRunDiscarded(
  { run }: SqlConnection,
  jobRunUUID: string,
  added: readonly Samples[] = [],
): Promise<boolean> {
  const marks = `SELECT isDeleted, NOT ${isUnfinished} AS wasFinished FROM ${jobRuns} WHERE uuid = ?`;
  const [found] = (await run(marks, [jobRunUUID])).rows;
  const isDeleted = Number(found?.isDeleted ?? 1);
  const { rows } = await run(decidingSamples, [jobRunUUID, isDeleted]);
  const stored = rows.map((row) => ({
    isDeleted: Number(row.isDeleted),
    filledSlots: Number(row.filledSlots),
  }));
  return isDiscarded({ isDeleted, wasFinished: found?.wasFinished === 1 }, [...stored, ...added]);
}

/** Marks runs and all their samples as discarded, or brings them back. */
export async function setDiscarded(
  { run }: SqlConnection,
  jobRunUUIDs: readonly string[],
  isDeleted: boolean,
): Promise<void> {
  const { isSynced, locallyUpdatedAt } = changedNow();
  for (const [table, column] of [
    [jobRuns, 'uuid'],
    [jobRunSteps, 'jobRunUUID'],
  ] as const) {
    await run(
      `UPDATE ${table} SET isDeleted = ?1, isSynced = ?2, locallyUpdatedAt = ?3
        WHERE ${isDeleted ? 'isDeleted = 0' : `NOT ${isLive(table)}`} AND ${column} ${isInList}`,
      [Number(isDeleted), isSynced, locallyUpdatedAt, JSON.stringify(jobRunUUIDs)],
    );
  }
}

/** Answers whether it was empty: somebody may have measured in it by now. */
export async function discardEmptyRun(connection: SqlConnection, jobRunUUID: string): Promise<boolean> {
  const measured = `SELECT 1 FROM ${jobRunSteps} WHERE jobRunUUID = ? AND ${filledSlots} > 0 LIMIT 1`;
  const { rows } = await connection.run(measured, [jobRunUUID]);
  if (rows.length > 0) return false;
  await setDiscarded(connection, [jobRunUUID], true);
  return true;
}

/**
 * To be called once open runs of some jobs may have other marks than their samples, as phones that didn't know of each
 * other have set them. The cloud lets only its owner discard a run.
 */
export async function settleRuns(connection: SqlConnection, jobUUIDs: readonly string[]): Promise<void> {
  // An index holds the marks, so that no scan is read. Samples that wait to go up don't know yet what the cloud has.
  const { rows } = await connection.run(
    `SELECT * FROM ${jobRuns} WHERE ${isUnfinished} AND uuid IN (
        SELECT jobRunUUID FROM ${jobRunSteps} s JOIN ${jobRuns} r ON r.uuid = s.jobRunUUID
        WHERE s.jobUUID ${isInList} AND s.isDeleted != r.isDeleted
      ) AND uuid NOT IN (SELECT jobRunUUID FROM ${jobRunSteps} WHERE isSynced = 0)`,
    [JSON.stringify(jobUUIDs)],
  );
  for (const { uuid, isOwnedByCurrentUser } of rows.map(QCJobRun.fromDBRow)) {
    const isGone = await isRunDiscarded(connection, uuid);
    if (!isGone || isOwnedByCurrentUser) await setDiscarded(connection, [uuid], isGone);
  }
}
