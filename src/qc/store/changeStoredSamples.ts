import { prepUpdateStatement, type Statement } from '@/datastore/codec/statements';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection } from '@/platform/database.types';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { changedNow } from './QCAccess';
import { holdsScan, restoreRun } from './restoreRun';

const table = QCTable.jobRunSteps;

/** Results belong to the scans beside them, so they go with the former ones. */
export const prepSamples = ({ uuid, _colorSampleJSON }: QCJobRunStep): Statement =>
  prepUpdateStatement(table, uuid, {
    colorSampleJSON: _colorSampleJSON,
    statsJSON: '{}',
    cachedDeltasJSON: null,
    ...changedNow(),
  });

async function isMeasured({ run }: SqlConnection, jobRunUUID: string): Promise<boolean> {
  const sql = `SELECT 1 FROM ${table} WHERE jobRunUUID = ? AND ${holdsScan('colorSampleJSON')} LIMIT 1`;
  return (await run(sql, [jobRunUUID])).rows.length > 0;
}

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
    if (await isMeasured(connection, runStep.jobRunUUID)) return false;
    await restoreRun(connection, runStep.jobRunUUID);
  }
  await connection.run(...prepSamples(edit(runStep)));
  return true;
}
