import { DataStore } from '@/datastore/DataStore';
import { changedDetails, type ItemDetails, readDetails, writeDetails } from '@/datastore/records/itemDetails';
import type { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { type SavedIdentity, savedIdentityOf } from '@/datastore/savedIdentity';

function lookupsOf({ by, id }: SavedIdentity) {
  const store = DataStore.paletteItemStore;
  return {
    scan: {
      find: () => store.getByScanUUID(id),
      findPalettes: () => store.getPaletteUUIDsByScanID(id),
      deleteIn: (palette: string) => store.markScanIDItemsAsDeletedInPalette(id, palette),
    },
    code: {
      find: () => store.getByProductCode(id),
      findPalettes: () => store.getPaletteUUIDsByProductCode(id),
      deleteIn: (palette: string) => store.markProductCodeItemsAsDeletedInPalette(id, palette),
    },
    product: {
      find: () => store.getByProductUUID(id),
      findPalettes: () => store.getPaletteUUIDsByProductUUID(id),
      deleteIn: (palette: string) => store.markProductUUIDItemsAsDeletedInPalette(id, palette),
    },
  }[by];
}

/** The folders that hold the colour, each once for every copy. */
export const paletteUUIDsWith = async (identity?: SavedIdentity): Promise<string[]> =>
  identity ? lookupsOf(identity).findPalettes() : [];

const copiesOf = async (item: PaletteItem): Promise<PaletteItem[]> => {
  const identity = savedIdentityOf(item);
  return identity ? lookupsOf(identity).find() : [];
};

/** In any folder, the one that was written last. */
export async function latestCopyOf(item: PaletteItem): Promise<PaletteItem | null> {
  const copies = await copiesOf(item);
  return copies.reduce<PaletteItem | null>(
    (latest, copy) => (latest && latest.locallyUpdatedAt > copy.locallyUpdatedAt ? latest : copy),
    null,
  );
}

/** The copy of a colour that lies in the folder. */
export async function getSavedPaletteItemByProductAndPalette(
  item: PaletteItem,
  paletteUUID: string,
): Promise<PaletteItem | null> {
  const copies = (await copiesOf(item)).filter(({ paletteID }) => paletteID === paletteUUID);
  return copies.find(({ uuid }) => uuid === item.uuid) ?? copies[0] ?? null;
}

/** What is stored about a colour by now. Of several equal ones in its folder nobody knows which was meant. */
async function storedDetailsOf(item: PaletteItem): Promise<ItemDetails | undefined> {
  const record = await DataStore.paletteItemStore.getByID(item.uuid);
  if (record) return readDetails(record);
  const copies = await copiesOf(item);
  const scanId = item.scan?.extra_data_scan_id;
  if (!scanId) {
    const [copy, ...others] = copies.filter(({ paletteID }) => paletteID === item.paletteID);
    return copy && others.length === 0 ? readDetails(copy) : undefined;
  }
  if (copies.length > 0) return readDetails(copies[0]);
  const scan = await DataStore.scanStore.getByUuid(scanId);
  return scan ? readDetails(item, scan.colorReading.extra_data) : undefined;
}

/** The colour with the texts that are stored by now; the same object where none are. */
export async function withStoredDetails(item: PaletteItem): Promise<PaletteItem> {
  const stored = await storedDetailsOf(item);
  if (!stored) return item;
  const renewed = new PaletteItem(item.toServerJSON());
  // An older colour would lose its name if the others were written too.
  writeDetails(renewed, changedDetails(readDetails(item), stored));
  return renewed;
}

/** Takes every copy of the colour out of the folder. */
export async function deleteProductsFromPaletteByCode({
  paletteItem,
  palette,
}: {
  paletteItem: PaletteItem;
  palette: Palette;
}): Promise<void> {
  const identity = savedIdentityOf(paletteItem);
  if (identity) await lookupsOf(identity).deleteIn(palette.uuid);
}
