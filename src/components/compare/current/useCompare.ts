import { useEffect } from 'react';
import { useRootState } from '@/app/hooks/useRootState';
import { store } from '@/app/state/store';
import { applyPendingCompare } from './applyPendingCompare';
import { type CurrentComparison, useCompareContext } from './useCompareContext';

/** The current comparison, for pages that take over what other pages send to compare. */
export function useCompare(): Omit<CurrentComparison, 'clear'> {
  const pending = useRootState(({ compare }) => compare.pendingCompare);
  useEffect(() => {
    // Of several compare pages the first one takes it.
    const isWaiting = pending === store.getState().compare.pendingCompare;
    if (pending && isWaiting) applyPendingCompare(pending);
  }, [pending]);
  return useCompareContext();
}
