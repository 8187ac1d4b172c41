import { isInList } from '@/datastore/codec/isInList';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection, SqlRow } from '@/platform/database/types';
import { areDiscardedScans } from '../records/isDiscarded';
import { joinSamples, mergeRunSteps } from '../records/mergeRunSteps';
import { idsGone, undoneOf } from '../records/mergeSamples';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { prepSamples } from './changeStoredSamples';

const table = QCTable.jobRunSteps;

/** Whether the phone knows of scans, of an undone one or of a discard that are missing in the cloud's version. */
function knowsMore(own: QCJobRunStep, theirs: QCJobRunStep): boolean {
  if (areDiscardedScans(own) && !areDiscardedScans(theirs)) return true;
  const undone = undoneOf(theirs.colorSamples);
  // What is missing may be just what was undone.
  if (!undone) return false;
  // Each sample that comes down is asked about, and averages take long.
  const merged = joinSamples({ own, theirs }, theirs.settings.numberOfSampleScans);
  const hasMoreUndone = merged.undone.length > undone.length;
  return idsGone(merged.scans, theirs.colorSamples.scans).length > 0 || (hasMoreUndone && !theirs.isDeleted);
}

/**
 * To be called before samples that came from the cloud are stored. Two phones that upload a part at the same moment don't
 * see each other's, and the later one wins. Gives what is stored of parts where that has lost something.
 */
export async function findOverwritten(
  { run }: SqlConnection,
  downloaded: readonly SqlRow[],
): Promise<QCJobRunStep[]> {
  const sql = `SELECT * FROM ${table} WHERE isSynced = 1 AND uuid ${isInList}`;
  const { rows } = await run(sql, [JSON.stringify(downloaded.map(({ uuid }) => uuid))]);
  const theirs = new Map(downloaded.map((row) => [row.uuid, QCJobRunStep.fromDBRow(row)]));
  return rows.map(QCJobRunStep.fromDBRow).filter((own) => {
    const copy = theirs.get(own.uuid);
    return copy && knowsMore(own, copy);
  });
}

/** Brings it together with what has come, to go up again. */
export async function putBackSamples(
  { run }: SqlConnection,
  overwritten: readonly QCJobRunStep[],
): Promise<void> {
  for (const own of overwritten) {
    const { rows } = await run(`SELECT * FROM ${table} WHERE uuid = ?`, [own.uuid]);
    for (const stored of rows.map(QCJobRunStep.fromDBRow)) {
      const { runStep } = mergeRunSteps(stored, { own, theirs: stored });
      await run(...prepSamples(runStep, { isDeleted: runStep.isDeleted }));
    }
  }
}
