/*
 * Encrypts texts with AES-GCM before they go into IndexedDB. The key is made at first use and
 * stored in a database of its own, and each value lies beside the iv that it needs for decryption.
 */
import { createStore, del, get, keys, set, update } from 'idb-keyval';
import type { SealedStore } from './sealedStore.types';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  content: ArrayBuffer;
}

/**
 * `createStore` of idb-keyval can't put two stores into one database, hence two databases.
 */
const values = createStore('companion-sealed', 'values');
const keyStore = createStore('companion-seal', 'key');

/** A key that the page can use but not read. */
async function sealKey(): Promise<CryptoKey> {
  const existing = await get<CryptoKey>('key', keyStore);
  if (existing) return existing;
  const algorithm = { name: 'AES-GCM', length: 256 };
  const fresh = await crypto.subtle.generateKey(algorithm, false, ['encrypt', 'decrypt']);
  // Two first uses at once must end with the same key.
  await update<CryptoKey>('key', (earlier) => earlier ?? fresh, keyStore);
  // Another call may have stored its key first. What was encrypted with `fresh` could then never
  // be decrypted.
  return (await get<CryptoKey>('key', keyStore)) ?? fresh;
}

export const sealedStore: SealedStore = {
  async get(key) {
    const sealed = await get<Sealed>(key, values);
    if (!sealed) return null;
    const text = await crypto.subtle.decrypt(
      { name: 'AES-GCM', iv: sealed.iv },
      await sealKey(),
      sealed.content,
    );
    return new TextDecoder().decode(text);
  },
  async set(key, text) {
    // AES-GCM must not see the same iv twice under one key, so each write draws a new one.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const content = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await sealKey(),
      new TextEncoder().encode(text),
    );
    await set(key, { iv, content } satisfies Sealed, values);
  },
  remove: (key) => del(key, values),
};

/** Names only, for the bench. */
export const sealedNames = (): Promise<string[]> => keys<string>(values);
