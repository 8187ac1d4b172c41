import { prepUpdateStatement, type Statement } from '@/datastore/codec/statements';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection, SqlRow } from '@/platform/database/types';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { isRunDiscarded, setDiscarded } from './discardedRuns';
import { changedNow } from './QCAccess';

const table = QCTable.jobRunSteps;

/** Results belong to the scans beside them, so they go with the former ones. */
export const prepSamples = ({ uuid, _colorSampleJSON }: QCJobRunStep, others: SqlRow = {}): Statement =>
  prepUpdateStatement(table, uuid, {
    ...others,
    colorSampleJSON: _colorSampleJSON,
    statsJSON: '{}',
    cachedDeltasJSON: null,
    ...changedNow(),
  });

/**
 * Changes the samples as they are stored by then. In a run that was discarded there is no place for them, but if that was
 * empty, a scan brings it back.
 */
export async function changeStoredSamples(
  connection: SqlConnection,
  uuid: string,
  edit: (runStep: QCJobRunStep) => QCJobRunStep,
): Promise<boolean> {
  const [row] = (await connection.run(`SELECT * FROM ${table} WHERE uuid = ?`, [uuid])).rows;
  if (!row) return false;
  const changed = edit(QCJobRunStep.fromDBRow(row));
  const { jobRunUUID, filledSlots } = changed;
  if (await isRunDiscarded(connection, jobRunUUID, [{ isDeleted: 0, filledSlots }])) return false;
  await setDiscarded(connection, [jobRunUUID], false);
  await connection.run(...prepSamples(changed));
  return true;
}
