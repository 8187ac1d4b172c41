/*
 * Decides which exports a job offers and ties each one to its reader. The rights are checked once,
 * when the handlers are made, while the stored data is read only when one is called, inside
 * whileJobIsRead.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { canExportCSV } from '@/export/shareActions/exportRules';
import type { ShareActionHandlers } from '@/export/shareActions/handlers';
import { themeManager } from '@/theme/themeManager';
import type { QCJob } from '../records/QCJob';
import { whileJobIsRead } from '../store/jobReaders';
import { shareJobCsv } from './csv/shareCsv';
import { curveActions } from './curveActions';
import { readJobCurves } from './readJobCurves';
import { shareJobDiagnostics } from './shareJobDiagnostics';

/** The exports of a published job. Each reads the job as it is stored then. */
export function jobShareActions(job: QCJob): ShareActionHandlers {
  // Spreading false adds nothing, so the curve formats can be missing altogether, while CSV and
  // JSON are then present as undefined.
  return {
    ...(themeManager.isBrantix && curveActions(() => whileJobIsRead(() => readJobCurves(job)))),
    handleShareAsCSV: canExportCSV() ? () => whileJobIsRead(() => shareJobCsv(job)) : undefined,
    handleShareAsJSON: CurrentUser.canExportDiagnostics
      ? () => whileJobIsRead(() => shareJobDiagnostics(job))
      : undefined,
  };
}
