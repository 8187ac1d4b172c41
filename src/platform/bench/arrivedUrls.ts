const listeners = new Set<(url: string) => void>();

/** Addresses by which somebody opens the running app; a browser has none of its own. */
export const arrivedUrls = {
  subscribe(listener: (url: string) => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  arrive(url: string): void {
    for (const listener of [...listeners]) listener(url);
  },
};
