import { curveFormats } from '@/export/shareActions/handlers';
import type { ExportedPart } from './jobAsExportables';

/** The formats for curves, which are read when one is chosen. */
export const curveActions = (readCurves: () => ExportedPart[] | Promise<ExportedPart[]>) =>
  curveFormats(
    ({ withItems }) =>
      async () =>
        withItems(await readCurves()).doExport(),
  );
