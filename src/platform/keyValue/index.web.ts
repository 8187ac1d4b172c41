/*
 * Stores texts in the browser's IndexedDB, where they survive a reload.
 */
import { createStore, del, delMany, get, keys, set } from 'idb-keyval';
import { assertStorageHasRoom, storageFullError } from './storageFull';
import type { KeyValueStore } from './types';

/**
 * Both names locate the stored data; changing either would start with an empty store.
 */
const store = createStore('companion', 'keyValue');

export const keyValue: KeyValueStore = {
  get: async (key) => (await get<string>(key, store)) ?? null,
  async set(key, text) {
    assertStorageHasRoom();
    await set(key, text, store).catch((error: unknown) => {
      // Browsers report an exhausted quota under this name; any other error is thrown on as it
      // came.
      const isFull = error instanceof DOMException && error.name === 'QuotaExceededError';
      throw isFull ? storageFullError(error) : error;
    });
  },
  remove: (key) => del(key, store),
  removeMany: (all) => delMany([...all], store),
  keys: () => keys<string>(store),
};
