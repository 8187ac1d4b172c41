import { canExportJobRunSteps } from '@/export/shareActions/exportRules';
import { curveHandlers, diagnosticsHandler, type ShareActionHandlers } from '@/export/shareActions/handlers';
import { shareRunCsv } from './csv/shareCsv';
import type { MeasuredRun } from './MeasuredRun';

interface Documented {
  toAppDataJSON(): object;
}

const documentsOf = (records: readonly Documented[]) => records.map((record) => record.toAppDataJSON());

/** The exports of one run. */
export function runShareActions(measured: MeasuredRun): ShareActionHandlers {
  const { job, run, parts, runSteps } = measured;
  const pairs = runSteps
    .filter(({ hasAllScans }) => hasAllScans)
    .map(({ sampleWrapper: sample, standardWrapper: standard }) => ({ sample, standard }));
  return {
    ...curveHandlers(pairs),
    handleShareAsCSV: canExportJobRunSteps(runSteps) ? () => shareRunCsv(measured) : undefined,
    handleShareAsJSON: diagnosticsHandler(() => ({
      job: job.toAppDataJSON(),
      jobRun: run.toAppDataJSON(),
      jobSteps: documentsOf(parts),
      jobRunSteps: documentsOf(runSteps),
    })),
  };
}

/** Only of a run that is measured to the end. */
export const reportsAvailable = (runSteps: readonly { hasAllScans: boolean }[]): boolean =>
  runSteps.length > 0 && runSteps.every(({ hasAllScans }) => hasAllScans);
