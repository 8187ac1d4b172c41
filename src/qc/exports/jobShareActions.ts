import { CurrentUser } from '@/account/CurrentUser';
import { canExportCSV } from '@/export/shareActions/exportRules';
import type { ShareActionHandlers } from '@/export/shareActions/handlers';
import { CxFExport } from '@/export/spectral/CxFExport';
import { QTXExport } from '@/export/spectral/QTXExport';
import { themeManager, themeProvider } from '@/theme/themeManager';
import type { QCJob } from '../records/QCJob';
import { shareJobCsv } from './csv/shareCsv';
import { readJobCurves } from './readJobCurves';
import { shareJobDiagnostics } from './shareJobDiagnostics';

/** The exports of a published job. Each reads the job as it is stored then. */
export function jobShareActions(job: QCJob): ShareActionHandlers {
  const { disableQTX, disableCxF } = themeProvider.options.sharing ?? {};
  const share = async ({ withItems }: typeof QTXExport) =>
    withItems(await readJobCurves(job.uuid)).doExport();
  return {
    handleShareAsQTX: themeManager.isBrantix && !disableQTX ? () => share(QTXExport) : undefined,
    handleShareAsCxF: themeManager.isBrantix && !disableCxF ? () => share(CxFExport) : undefined,
    handleShareAsCSV: canExportCSV() ? () => shareJobCsv(job) : undefined,
    handleShareAsJSON: CurrentUser.canExportDiagnostics ? () => shareJobDiagnostics(job) : undefined,
  };
}
