/*
 * Stores texts in Expo's SQLite key-value store and gives a full disk the same error as on other
 * platforms.
 */
import Storage from 'expo-sqlite/kv-store';
import { storageFullError } from './storageFull';
import type { KeyValueStore } from './types';

export const keyValue: KeyValueStore = {
  get: (key) => Storage.getItem(key),
  set: (key, text) =>
    Storage.setItem(key, text).catch((error: unknown) => {
      // SQLite words it as "database or disk is full", the file system as ENOSPC; other failures
      // pass through unchanged.
      const isFull = error instanceof Error && /disk is full|ENOSPC/i.test(error.message);
      throw isFull ? storageFullError(error) : error;
    }),
  remove: (key) => Storage.removeItem(key),
  // `multiRemove` opens the file a second time, and whoever writes meanwhile fails.
  async removeMany(keys) {
    for (const stored of await Storage.getAllKeys())
      if (keys.includes(stored)) await Storage.removeItem(stored);
  },
  keys: () => Storage.getAllKeys(),
};
