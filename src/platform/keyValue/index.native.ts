import Storage from 'expo-sqlite/kv-store';
import { storageFullError } from './storageFull';
import type { KeyValueStore } from './types';

export const keyValue: KeyValueStore = {
  get: (key) => Storage.getItem(key),
  set: (key, text) =>
    Storage.setItem(key, text).catch((error: unknown) => {
      const isFull = error instanceof Error && /disk is full|ENOSPC/i.test(error.message);
      throw isFull ? storageFullError(error) : error;
    }),
  remove: (key) => Storage.removeItem(key),
  removeMany: (keys) => Storage.multiRemove([...keys]),
  keys: () => Storage.getAllKeys(),
};
