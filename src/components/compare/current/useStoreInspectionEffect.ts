import { useEffect } from 'react';
import { keepComparison } from './keepComparison';
import { useCompare } from './useCompare';

/** The current comparison, for pages that also keep each complete one. */
export function useStoreInspectionEffect() {
  const comparison = useCompare();
  const { standard, sample, inspection } = comparison;
  useEffect(() => {
    if (standard && sample && !inspection) keepComparison();
  }, [standard, sample, inspection]);
  return comparison;
}
