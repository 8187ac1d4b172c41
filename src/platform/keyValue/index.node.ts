/*
 * Holds the texts in memory, so they end with the process.
 */
import { assertStorageHasRoom } from './storageFull';
import type { KeyValueStore } from './types';

const texts = new Map<string, string>();

export const keyValue: KeyValueStore = {
  // Only a missing key becomes null; a stored empty text comes back as it is.
  get: async (key) => texts.get(key) ?? null,
  async set(key, text) {
    assertStorageHasRoom();
    texts.set(key, text);
  },
  remove: async (key) => void texts.delete(key),
  removeMany: async (keys) => {
    for (const key of keys) texts.delete(key);
  },
  keys: async () => [...texts.keys()],
};
