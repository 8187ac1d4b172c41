type Listener = () => void;

const listeners = new Set<Listener>();

/** Asks the visible lists to open or close their text search. */
export const textSearchEvents = {
  subscribe(listener: Listener): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  emit(): void {
    for (const listener of [...listeners]) listener();
  },
};
