import { DataStore } from '@/datastore/DataStore';
import { dataStoreEventEmitter } from '@/datastore/events';
import { Palette } from '@/datastore/records/Palette';

/** Puts a folder with copies of all its colors among the user's own. */
export async function copySharedPalette({ name, paletteItems = [] }: Palette): Promise<void> {
  const palette = new Palette({ name });
  const now = Date.now();
  const copies = paletteItems.map((item, index) =>
    Object.assign(item.copy(), {
      paletteID: palette.uuid,
      // Folders show the newest first, by whole seconds.
      locallyCreatedAt: new Date(now - index * 1000).toISOString(),
    }),
  );
  // The items first: a folder that appears without them would look empty. They count as saved once it is there.
  await DataStore.paletteItemStore.bulkInsertOrReplace(copies, { silent: true });
  await DataStore.paletteStore.insert(palette);
  dataStoreEventEmitter.emit('palette_item_added_or_removed', palette.uuid);
}
