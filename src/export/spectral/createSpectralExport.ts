/*
 * Builds the export of one file format from its `write` function, so that formats differ in
 * nothing but their text. Comparisons and palette items are first turned into `ExportableItem`s,
 * and both ways end in `withItems`, whose `doExport` writes the file. The remaining methods tell a
 * screen beforehand whether there is something to export.
 */
import { isCorvaneProduct } from '@/color/items/productLibrary';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import type { ThemeOptions } from '@/theme/Theme';
import { themeProvider } from '@/theme/themeManager';
import { type ExportedFile, exportFile } from '../exportFile';
import { wrapperCanExportCurve } from './curvePermission';
import {
  type ExportableItem,
  type ExportedPair,
  paletteItemToExportables,
  wrappersToExportables,
} from './exportables';
import { readExportedPair } from './readExportedPair';

/** In percent. */
type OnProgress = (progress: number) => void;

interface SpectralFile {
  items: readonly ExportableItem[];
  onProgress: OnProgress;
  append(text: string): Promise<void>;
}

interface SpectralFormat {
  extension: ExportedFile['extension'];
  /** The edition's option without which the format is offered. */
  disabledBy: keyof NonNullable<ThemeOptions['sharing']>;
  write(file: SpectralFile): Promise<void>;
}

const ignore = () => {};

/** Exports of curves in one format: for each kind of source a writer, and whether a screen may offer it. */
export function createSpectralExport({ extension, disabledBy, write }: SpectralFormat) {
  function withItems(items: readonly ExportableItem[], onProgress: OnProgress = ignore) {
    // The curves have been read by now, but no file is begun until the caller runs this.
    const doExport = () =>
      exportFile({
        name: 'colors',
        extension,
        async write(append) {
          // A format that goes through its items one by one, such as QTX, appends nothing for an
          // empty list. This call makes sure that `append` has run at least once.
          await append('');
          await write({ items, onProgress, append });
          onProgress(100);
        },
      });
    return { doExport };
  }

  function isPairExportable({ standard, sample }: ExportedPair): boolean {
    // One Corvane product on either side rules out the whole pair, as its other half would be
    // written along with it.
    if (isCorvaneProduct(standard) || isCorvaneProduct(sample)) return false;
    if (!sample) return wrapperCanExportCurve(standard);
    const { batch, hasCurves } = readExportedPair(sample, standard, reduxTargetBatch());
    // Both sides are judged in the batch that `readExportedPair` found for them, which needn't be
    // the target batch. A curve that may not leave on one side is enough to refuse the pair.
    return hasCurves && wrapperCanExportCurve(standard, batch) && wrapperCanExportCurve(sample, batch);
  }

  // An edition that doesn't set the option, or has no `sharing` at all, offers the format.
  const isDisabled = (): boolean => themeProvider.options.sharing?.[disabledBy] === true;

  return {
    extension,
    isDisabled,
    withItems,

    /** Nothing when there is no curve to write. */
    withWrappers({ wrappers, onProgress }: { wrappers: readonly ExportedPair[]; onProgress?: OnProgress }) {
      const items = wrappersToExportables(wrappers);
      return items.length > 0 ? withItems(items, onProgress) : undefined;
    },

    withPaletteItems(paletteItems: readonly PaletteItem[], onProgress?: OnProgress) {
      // Read once, so that the items of one file come from the same batch.
      const batch = reduxTargetBatch();
      // Items without an exportable curve give undefined and drop out; a product can give several
      // entries, one for each colour with a curve.
      const items = paletteItems.flatMap((item) => paletteItemToExportables(item, batch) ?? []);
      return withItems(items, onProgress);
    },

    // One exportable pair is enough.
    wrappersAreExportable: (pairs: readonly ExportedPair[]): boolean =>
      !isDisabled() && pairs.some(isPairExportable),

    // Judges the curves alone; whether the edition offers the format is told by `isDisabled`. A
    // product without curves gives an empty list, which doesn't count.
    paletteIsExportable: (paletteItems: readonly PaletteItem[] = []): boolean =>
      paletteItems.some((item) => paletteItemToExportables(item)?.length),

    paletteItemIsExportable: (item: PaletteItem): boolean => paletteItemToExportables(item) !== undefined,
  };
}
