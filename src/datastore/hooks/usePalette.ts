/*
 * Gives one folder by its uuid, read through useDataStore and read again when an update event
 * names it.
 */
import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';
import type { Palette } from '../records/Palette';
import { type RecordSource, useDataStore } from './useDataStore';

/**
 * A constant, as useDataStore subscribes anew when either function changes.
 */
const source: RecordSource<Palette> = {
  fetch: (uuid) => DataStore.paletteStore.getByID(uuid),
  onChange: (callback, uuid) =>
    dataStoreEventEmitter.on('palette_updated', (updated) => {
      if (updated === uuid) callback();
    }),
};

export const usePalette = (uuid: string, initialValue: Palette | null = null): Palette | null =>
  useDataStore(source, uuid, initialValue);
