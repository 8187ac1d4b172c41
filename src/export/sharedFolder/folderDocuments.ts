import type { Illuminant, Observer } from '@/color-science/conditions';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { SingleProductCSVProvider } from '../csv/SingleProductCSVProvider';
import { mapInSlices } from '../mapInSlices';

/** Under which visitors of a link see scanned colours. */
export interface SharedConditions {
  illuminant?: Illuminant;
  observer?: Observer;
  batch?: string | null;
}

/** For readers who know all kinds of items. */
export const folderDocument = async (palette: Palette, items: readonly PaletteItem[]) => ({
  ...palette.toServerJSON(),
  paletteItems: await mapInSlices(items, (item) => item.toAppDataJSON()),
});

/** The folder without its items, but with a table of all colours that may leave as one. */
export async function folderWithTable(palette: Palette, items: readonly PaletteItem[]) {
  const folder = palette.toServerJSON();
  const exportable = items.filter((item) => item.isExportableAsCSV());
  if (exportable.length === 0) return folder;
  const provider = new SingleProductCSVProvider();
  const lines = await mapInSlices(exportable, (item) => provider.toCsvStrings(item));
  const csvData = [provider.csvHeaders(), ...lines.flat()].join('\n');
  return { ...folder, extra_data: { ...folder.extra_data, csvData } };
}

type Folder = Awaited<ReturnType<typeof folderWithTable>>;

const hexOf = ({ scan }: PaletteItem, { illuminant, observer, batch }: SharedConditions) =>
  scan?.hex(illuminant, observer, { batch });

/** For the app, which reads scans from their own values. */
export const inAppDocument = async (
  folder: Folder,
  items: readonly PaletteItem[],
  conditions: SharedConditions,
  openInAppDomain: string,
) => ({
  ...folder,
  extra_data: { ...folder.extra_data, openInAppDomain },
  paletteItems: await mapInSlices(items, (item) => {
    const hex = hexOf(item, conditions);
    return { ...item.toServerJSON(), ...(hex && { hex }) };
  }),
});

/** For the web page of the older service: it shows the hex of a scan and hands on the full records. */
export const webPageDocument = async (
  folder: Folder,
  items: readonly PaletteItem[],
  conditions: SharedConditions,
  openInAppLink?: string,
) => ({
  ...folder,
  ...(openInAppLink && { openInAppLink }),
  paletteItems: await mapInSlices(items, (item) => {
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
});
