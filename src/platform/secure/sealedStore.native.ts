/*
 * Passes each call on to `expo-secure-store`, behind the interface that the other platforms'
 * stores share.
 */
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { SealedStore } from './sealedStore.types';

/** The phone's keychain or keystore. */
export const sealedStore: SealedStore = {
  get: (key) => getItemAsync(key),
  set: (key, text) => setItemAsync(key, text),
  remove: (key) => deleteItemAsync(key),
};
