import type { ShareActionHandlers } from '@/export/shareActions/handlers';
import { CxFExport } from '@/export/spectral/CxFExport';
import { QTXExport } from '@/export/spectral/QTXExport';
import type { ExportedPart } from './jobAsExportables';

/** The formats for curves, which are read when one is chosen. */
export function curveActions(
  readCurves: () => ExportedPart[] | Promise<ExportedPart[]>,
): Pick<ShareActionHandlers, 'handleShareAsQTX' | 'handleShareAsCxF'> {
  const handlerOf = ({ isDisabled, withItems }: typeof QTXExport) =>
    isDisabled() ? undefined : async () => withItems(await readCurves()).doExport();
  return { handleShareAsQTX: handlerOf(QTXExport), handleShareAsCxF: handlerOf(CxFExport) };
}
