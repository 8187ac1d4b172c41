import { isInList } from '@/datastore/codec/isInList';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection, SqlRow } from '@/platform/database/types';
import { mergeSamples, undoneOf } from '../records/mergeSamples';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { changeStoredSamples } from './changeStoredSamples';

const withSamplesOf = (own: QCJobRunStep, theirs: QCJobRunStep) =>
  mergeSamples({ own: own.colorSamples, theirs: theirs.colorSamples }, theirs.settings.numberOfSampleScans);

/** Whether the phone knows of scans, or of an undone one, that are missing in the cloud's version. */
function knowsMore(own: QCJobRunStep, theirs: QCJobRunStep): boolean {
  const undone = undoneOf(theirs.colorSamples);
  // What is missing may be just what was undone.
  if (!undone) return false;
  const merged = withSamplesOf(own, theirs);
  const hasMoreUndone = merged.undone.length > undone.length;
  return merged.scans.filter(Boolean).length > theirs.filledSlots || (hasMoreUndone && !theirs.isDeleted);
}

/**
 * To be called before samples that came from the cloud are stored. Two phones that upload a part at the same moment don't
 * see each other's, and the later one wins. Gives what is stored of parts where that has lost something.
 */
export async function findOverwritten(
  { run }: SqlConnection,
  downloaded: readonly SqlRow[],
): Promise<QCJobRunStep[]> {
  const sql = `SELECT * FROM ${QCTable.jobRunSteps} WHERE isSynced = 1 AND uuid ${isInList}`;
  const { rows } = await run(sql, [JSON.stringify(downloaded.map(({ uuid }) => uuid))]);
  const theirs = new Map(downloaded.map((row) => [row.uuid, QCJobRunStep.fromDBRow(row)]));
  return rows.map(QCJobRunStep.fromDBRow).filter((own) => {
    const copy = theirs.get(own.uuid);
    return copy && knowsMore(own, copy);
  });
}

/** Brings it together with what has come, to go up again. */
export async function putBackSamples(
  connection: SqlConnection,
  overwritten: readonly QCJobRunStep[],
): Promise<void> {
  for (const own of overwritten) {
    const edit = (stored: QCJobRunStep) => stored.withSamples(withSamplesOf(own, stored));
    await changeStoredSamples(connection, own.uuid, edit);
  }
}
