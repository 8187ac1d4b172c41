import type { Illuminant, Observer } from '@/color-science/conditions';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { reduxTargetBatch } from '@/instrument/reduxTargetBatch';
import { SingleProductCSVProvider } from '../csv/SingleProductCSVProvider';

/** Under which visitors of a link see scanned colours. */
export interface SharedConditions {
  illuminant?: Illuminant;
  observer?: Observer;
  batch?: string | null;
}

/** For readers who know all kinds of items. */
export const folderDocument = (palette: Palette, items: readonly PaletteItem[]) => ({
  ...palette.toServerJSON(),
  paletteItems: items.map((item) => item.toAppDataJSON()),
});

/** The header and the lines of all colours that may leave as a table. */
function csvDataOf(items: readonly PaletteItem[]): string | undefined {
  const exportable = items.filter((item) => item.isExportableAsCSV());
  if (exportable.length === 0) return undefined;
  const provider = new SingleProductCSVProvider(reduxTargetBatch());
  return [provider.csvHeaders(), ...exportable.flatMap((item) => provider.toCsvStrings(item))].join('\n');
}

const hexOf = ({ scan }: PaletteItem, { illuminant, observer, batch }: SharedConditions) =>
  scan?.hex(illuminant, observer, { batch });

function folderWithTable(palette: Palette, items: readonly PaletteItem[]) {
  const folder = palette.toServerJSON();
  const csvData = csvDataOf(items);
  return csvData ? { ...folder, extra_data: { ...folder.extra_data, csvData } } : folder;
}

/** For the app, which reads scans from their own values. */
export function inAppDocument(
  palette: Palette,
  items: readonly PaletteItem[],
  conditions: SharedConditions,
  openInAppDomain: string,
) {
  const folder = folderWithTable(palette, items);
  return {
    ...folder,
    extra_data: { ...folder.extra_data, openInAppDomain },
    paletteItems: items.map((item) => {
      const hex = hexOf(item, conditions);
      return { ...item.toServerJSON(), ...(hex && { hex }) };
    }),
  };
}

/** For the web page of the older service: it shows the hex of a scan and hands on the full records. */
export function webPageDocument(
  palette: Palette,
  items: readonly PaletteItem[],
  conditions: SharedConditions,
  openInAppLink?: string,
) {
  return {
    ...folderWithTable(palette, items),
    ...(openInAppLink && { openInAppLink }),
    paletteItems: items.map((item) => {
      const { scan, _product: product, extra_data } = item;
      const hex = hexOf(item, conditions);
      return {
        ...item.toServerJSON(),
        ...(hex && { hex, chromaReading: { hex } }),
        extra_data: {
          ...extra_data,
          ...(scan && { scanData: scan.toAppDataJSON() }),
          ...(product && { productData: product.toAppDataJSON() }),
        },
      };
    }),
  };
}
