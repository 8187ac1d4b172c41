/*
 * Keeps the texts unencrypted in memory, so they are gone when the process ends.
 */
import type { SealedStore } from './sealedStore.types';

const texts = new Map<string, string>();

export const sealedStore: SealedStore = {
  get: async (key) => texts.get(key) ?? null,
  set: async (key, text) => void texts.set(key, text),
  remove: async (key) => void texts.delete(key),
};
