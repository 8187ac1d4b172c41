import { useSyncExternalStore } from 'react';

let count = 0;
const listeners = new Set<() => void>();

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Lists ask again, as a library answers that didn't before. */
export function announceLibrary(): void {
  count += 1;
  for (const listener of [...listeners]) listener();
}

/** Another number after each announcement. */
export const useLibraryArrivals = (): number => useSyncExternalStore(subscribe, () => count);
