import { useSyncExternalStore } from 'react';

let count = 0;
const listeners = new Set<() => void>();

/** Gives the function that ends it. */
export function onLibraryArrival(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function announceLibrary(): void {
  count += 1;
  for (const listener of [...listeners]) listener();
}

/** Another number with each library that has been downloaded: what an earlier one answered is outdated. */
export const libraryArrivals = (): number => count;

export const useLibraryArrivals = (): number => useSyncExternalStore(onLibraryArrival, libraryArrivals);
