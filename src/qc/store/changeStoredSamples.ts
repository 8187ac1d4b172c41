import { prepUpdateStatement, type Statement } from '@/datastore/codec/statements';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection } from '@/platform/database/types';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { measuredSamples } from './measuredSamples';
import { changedNow } from './QCAccess';
import { setDiscarded } from './setDiscarded';

const table = QCTable.jobRunSteps;

/** Results belong to the scans beside them, so they go with the former ones. */
export const prepSamples = ({ uuid, _colorSampleJSON }: QCJobRunStep): Statement =>
  prepUpdateStatement(table, uuid, {
    colorSampleJSON: _colorSampleJSON,
    statsJSON: '{}',
    cachedDeltasJSON: null,
    ...changedNow(),
  });

/**
 * Changes the samples as they are stored by then. In a run that was discarded there is no place for them, unless it was
 * empty.
 */
export async function changeStoredSamples(
  connection: SqlConnection,
  uuid: string,
  edit: (runStep: QCJobRunStep) => QCJobRunStep,
): Promise<boolean> {
  const [row] = (await connection.run(`SELECT * FROM ${table} WHERE uuid = ?`, [uuid])).rows;
  if (!row) return false;
  const runStep = QCJobRunStep.fromDBRow(row);
  if (runStep.isDeleted) {
    const { jobRunUUID } = runStep;
    if ((await connection.run(`${measuredSamples} LIMIT 1`, [jobRunUUID])).rows.length > 0) return false;
    await setDiscarded(connection, [jobRunUUID], 0);
  }
  await connection.run(...prepSamples(edit(runStep)));
  return true;
}
