/*
 * Gives one colour of a folder by its uuid, and reads it again when an update event names it.
 */
import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';
import type { PaletteItem } from '../records/PaletteItem';
import { type RecordSource, useDataStore } from './useDataStore';

const source: RecordSource<PaletteItem> = {
  // Looks the store up at each read, since another account brings other stores.
  fetch: (uuid) => DataStore.paletteItemStore.getByID(uuid),
  onChange: (callback, uuid) =>
    dataStoreEventEmitter.on('palette_item_updated', (updated) => {
      if (updated === uuid) callback();
    }),
};

export const usePaletteItem = (uuid: string, initialValue: PaletteItem | null = null): PaletteItem | null =>
  useDataStore(source, uuid, initialValue);
