import { createContext, useContext } from 'react';
import type { StoredComparison } from '@/app/state/slices/compare';
import type { ColorWrapper } from '@/color/ColorWrapper';

/** The one comparison that all compare pages show. */
export interface CurrentComparison {
  standard?: ColorWrapper;
  sample?: ColorWrapper;
  /** What the database keeps of the pair, once it is complete. */
  inspection?: StoredComparison;
  setStandard(wrapper?: ColorWrapper): void;
  setSample(wrapper?: ColorWrapper): void;
  setInspection(inspection?: StoredComparison): void;
  clear(): void;
}

export const CompareContext = createContext<CurrentComparison | null>(null);

export const useCompareContext = (): CurrentComparison => {
  const comparison = useContext(CompareContext);
  if (!comparison) {
    throw new Error('useCompareContext must be used within a CompareProvider (should be at app level)');
  }
  return comparison;
};
