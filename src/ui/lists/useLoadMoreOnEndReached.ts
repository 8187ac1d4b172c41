import { useRef } from 'react';

/** A handler for a list's end-reached event that never runs two page loads at once. */
export function useLoadMoreOnEndReached(loadMore: () => unknown): () => Promise<void> {
  const isLoading = useRef(false);
  return async () => {
    if (isLoading.current) return;
    isLoading.current = true;
    try {
      await loadMore();
    } catch {
      // The next end-reached event tries again.
    }
    isLoading.current = false;
  };
}
