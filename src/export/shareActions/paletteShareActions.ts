/*
 * Builds the export handlers of a folder. What is offered follows from the items loaded so far,
 * but each export first loads all items and writes from those. `exportAll` wraps every format, so
 * they share the loading and the exporting state.
 */
import { CurrentUser } from '@/account/CurrentUser';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { buildColorCsv, collectColorCsvInput } from '../csv/colorCsv';
import { JSONWriter } from '../JSONWriter';
import { canExportPaletteAsCSV } from './exportRules';
import {
  collectInSlices,
  curveFormats,
  type OnExportProgress,
  type ShareActionHandlers,
  writeCsv,
} from './handlers';

interface SharedPalette {
  palette: Palette;
  /** Those loaded so far; they decide what is offered. */
  paletteItems: readonly PaletteItem[];
  /**
   * Gets true before the loading starts and false once the export has ended, failed or not.
   */
  setExportingState(isExporting: boolean): void;
  onExportProgress: OnExportProgress;
  /** All there are; `apply` says whether the page shows them afterwards. */
  loadAllPaletteItems(apply: boolean): Promise<PaletteItem[]>;
}

/** The exports of a folder, always with all that lies in it. */
export function paletteShareActions(shared: SharedPalette): ShareActionHandlers {
  const { palette, paletteItems, setExportingState, onExportProgress, loadAllPaletteItems } = shared;

  // Gives back a handler and does nothing yet; loading begins when that handler is called.
  const exportAll = (write: (items: PaletteItem[]) => Promise<void>) => async () => {
    setExportingState(true);
    try {
      // Loading lies inside the try, so a failed load also resets the state. The false leaves the
      // page's own items as they are.
      await write(await loadAllPaletteItems(false));
    } finally {
      setExportingState(false);
    }
  };

  // The offer needs just one exportable item, so the others have to be filtered out here.
  const exportCsv = exportAll(async (items) => {
    const exportable = items.filter((item) => item.isExportableAsCSV());
    const input = await collectInSlices(exportable, collectColorCsvInput);
    await writeCsv(buildColorCsv(input), palette.name, onExportProgress);
  });

  // Diagnostics take every loaded item, also those that the CSV leaves out.
  const exportDiagnostics = exportAll((items) => {
    const data = {
      palette: palette.toAppDataJSON(),
      paletteItems: items.map((item) => item.toAppDataJSON()),
    };
    return new JSONWriter({ data }).doExport();
  });

  return {
    ...curveFormats(({ paletteIsExportable, withPaletteItems }) =>
      paletteIsExportable(paletteItems)
        ? exportAll((items) => withPaletteItems(items, onExportProgress).doExport())
        : undefined,
    ),
    handleShareAsCSV: canExportPaletteAsCSV(paletteItems) ? exportCsv : undefined,
    handleShareAsJSON: CurrentUser.canExportDiagnostics ? exportDiagnostics : undefined,
  };
}
