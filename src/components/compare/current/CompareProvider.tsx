/*
 * Publishes the current comparison from the store as a context, together with the store actions
 * that change it. The provider holds no state of its own, so a change made through the context and
 * one made directly with storeActions reach readers by the same path.
 */
import type { PropsWithChildren } from 'react';
import { useRootState } from '@/app/hooks/useRootState';
import { storeActions } from '@/app/state/storeActions';
import { CompareContext } from './useCompareContext';

export function CompareProvider({ children }: PropsWithChildren) {
  const standard = useRootState(({ compare }) => compare.currentStandard);
  const sample = useRootState(({ compare }) => compare.currentSample);
  const inspection = useRootState(({ compare }) => compare.currentInspection);
  return (
    <CompareContext
      value={{
        standard,
        sample,
        inspection,
        setStandard: storeActions.setCurrentCompareStandard,
        setSample: storeActions.setCurrentCompareSample,
        setInspection: storeActions.setCurrentCompareInspection,
        clear: storeActions.clearCurrentCompare,
      }}
    >
      {children}
    </CompareContext>
  );
}
