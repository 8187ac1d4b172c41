import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';
import type { PaletteItem } from '../records/PaletteItem';
import { type RecordSource, useDataStore } from './useDataStore';

const source: RecordSource<PaletteItem> = {
  fetch: (uuid) => DataStore.paletteItemStore.getByID(uuid),
  onChange: (callback, uuid) => dataStoreEventEmitter.onPaletteItemUpdated(callback, uuid),
};

export const usePaletteItem = (uuid: string, initialValue: PaletteItem | null = null): PaletteItem | null =>
  useDataStore(source, uuid, initialValue);
