/*
 * Puts together the share handlers for a measured run: curves, CSV and JSON. Curve actions are
 * there only when some run step yields samples, and CSV is undefined when the export rules forbid
 * it. The data is collected in callbacks, not while the handlers are put together.
 */
import { canExportJobRunSteps } from '@/export/shareActions/exportRules';
import { diagnosticsHandler, type ShareActionHandlers } from '@/export/shareActions/handlers';
import { shareRunCsv } from './csv/shareCsv';
import { curveActions } from './curveActions';
import { JobAsExportables } from './jobAsExportables';
import type { MeasuredRun } from './MeasuredRun';

interface Documented {
  toAppDataJSON(): object;
}

const documentsOf = (records: readonly Documented[]) => records.map((record) => record.toAppDataJSON());

/** The exports of one run. */
export function runShareActions(measured: MeasuredRun): ShareActionHandlers {
  const { job, run, parts, runSteps } = measured;
  // Run steps are tried one by one and the search stops at the first with samples, so the whole
  // run isn't converted just to learn whether there are any.
  const hasCurves = runSteps.some((runStep) =>
    JobAsExportables(job, parts, [runStep]).some(({ samples }) => samples.length > 0),
  );
  return {
    ...(hasCurves && curveActions(() => JobAsExportables(job, parts, runSteps))),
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
