import { useRootState } from '@/app/hooks/useRootState';
import type { RootState } from '@/app/state/RootState';
import { store } from '@/app/state/store';

type Listener = (id: string | undefined, previousId: string | undefined) => void;

const idOf = ({ productSearch }: RootState): string | undefined => {
  const id = productSearch.productSubscription?.id;
  return id === undefined ? undefined : String(id);
};

const listeners = new Set<Listener>();
let current = idOf(store.getState());

store.subscribe(() => {
  const next = idOf(store.getState());
  if (next === current) return;
  const previous = current;
  current = next;
  for (const listener of listeners) {
    try {
      listener(next, previous);
    } catch {
      // The others must learn of the change all the same.
    }
  }
});

/** The account's own id of the active package, by which searches are kept. */
export const getCurrentSubscriptionId = (): string | undefined => current;

/** Gives the function that ends it. */
export function onSubscriptionChange(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const useSubscriptionId = (): string | undefined => useRootState(idOf);
