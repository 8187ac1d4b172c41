import { DataStore } from '@/datastore/DataStore';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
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
  const copies = await copiesOf(item);
  return copies.find(({ paletteID }) => paletteID === paletteUUID) ?? null;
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
