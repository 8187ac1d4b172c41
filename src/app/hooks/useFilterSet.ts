/*
 * Reads the product filters; hasSameFilters decides what counts as a change.
 */
import { hasSameFilters } from '../state/hasSameFilters';
import { useRootState } from './useRootState';

export const useFilterSet = () =>
  useRootState(({ productSearch }) => productSearch.productFilterSet, hasSameFilters);
