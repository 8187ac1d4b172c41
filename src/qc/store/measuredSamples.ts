import { QCTable } from '@/datastore/qcTables/QCTable';

/** Whether samples hold a scan, by the column or the expression that gives their JSON. */
export const holdsScan = (samples: string): string => `EXISTS (
  SELECT 1 FROM json_each(iif(json_valid(${samples}), ${samples}, '{}'), '$.scans') WHERE type != 'null'
)`;

/** SQL: the samples of a run that hold a scan. */
export const measuredSamples = `SELECT 1 FROM ${QCTable.jobRunSteps}
  WHERE jobRunUUID = ? AND ${holdsScan('colorSampleJSON')}`;
