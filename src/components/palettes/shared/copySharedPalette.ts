import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';

/** Puts a folder with copies of all its colors among the user's own. */
export async function copySharedPalette({ name, paletteItems = [] }: Palette): Promise<void> {
  const palette = new Palette({ name });
  const copies = paletteItems.map((item) => Object.assign(item.copy(), { paletteID: palette.uuid }));
  // The items first: a folder that appears without them would look empty.
  if (copies.length > 0) await DataStore.paletteItemStore.bulkInsertOrReplace(copies);
  await DataStore.paletteStore.insert(palette);
}
