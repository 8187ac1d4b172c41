import { CurrentUser } from '@/account/CurrentUser';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { themeProvider } from '@/theme/themeManager';
import { buildColorCsv, collectColorCsvInput } from '../csv/colorCsv';
import { JSONWriter } from '../JSONWriter';
import { CxFExport } from '../spectral/CxFExport';
import { QTXExport } from '../spectral/QTXExport';
import { canExportPaletteAsCSV } from './exportRules';
import { collectInSlices, type OnExportProgress, type ShareActionHandlers, writeCsv } from './handlers';

interface SharedPalette {
  palette: Palette;
  /** Those loaded so far; they decide what is offered. */
  paletteItems: readonly PaletteItem[];
  setExportingState(isExporting: boolean): void;
  onExportProgress: OnExportProgress;
  /** All there are; `apply` says whether the page shows them afterwards. */
  loadAllPaletteItems(apply: boolean): Promise<PaletteItem[]>;
}

/** The exports of a folder, always with all that lies in it. */
export function paletteShareActions(shared: SharedPalette): ShareActionHandlers {
  const { palette, paletteItems, setExportingState, onExportProgress, loadAllPaletteItems } = shared;
  const { disableQTX, disableCxF } = themeProvider.options.sharing ?? {};

  const exportAll = (write: (items: PaletteItem[]) => Promise<void>) => async () => {
    setExportingState(true);
    try {
      await write(await loadAllPaletteItems(false));
    } finally {
      setExportingState(false);
    }
  };

  const exportCurves = ({ withPaletteItems }: typeof QTXExport) =>
    exportAll((items) => withPaletteItems(items, onExportProgress).doExport());

  const exportCsv = exportAll(async (items) => {
    const exportable = items.filter((item) => item.isExportableAsCSV());
    const input = await collectInSlices(exportable, collectColorCsvInput);
    await writeCsv(buildColorCsv(input), palette.name, onExportProgress);
  });

  const exportDiagnostics = exportAll((items) => {
    const data = {
      palette: palette.toAppDataJSON(),
      paletteItems: items.map((item) => item.toAppDataJSON()),
    };
    return new JSONWriter({ data }).doExport();
  });

  const isQTXOffered = !disableQTX && QTXExport.paletteIsExportable(paletteItems);
  const isCxFOffered = !disableCxF && CxFExport.paletteIsExportable(paletteItems);
  return {
    handleShareAsQTX: isQTXOffered ? exportCurves(QTXExport) : undefined,
    handleShareAsCxF: isCxFOffered ? exportCurves(CxFExport) : undefined,
    handleShareAsCSV: canExportPaletteAsCSV(paletteItems) ? exportCsv : undefined,
    handleShareAsJSON: CurrentUser.canExportDiagnostics ? exportDiagnostics : undefined,
  };
}
