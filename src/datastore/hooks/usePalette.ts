import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';
import type { Palette } from '../records/Palette';
import { type RecordSource, useDataStore } from './useDataStore';

const source: RecordSource<Palette> = {
  fetch: (uuid) => DataStore.paletteStore.getByID(uuid),
  onChange: (callback, uuid) => dataStoreEventEmitter.onPaletteUpdated(callback, uuid),
};

export const usePalette = (uuid: string, initialValue: Palette | null = null): Palette | null =>
  useDataStore(source, uuid, initialValue);
