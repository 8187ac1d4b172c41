/*
 * Runs the harmony search through useOutcome and bridges the wait after a filter change with the
 * products found before.
 */
import { useState } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { useOutcome } from '@/search/hooks/useOutcome';
import type { SearchOutcome } from '@/search/SearchOutcome';
import type { FoundProduct } from '../similar/findProducts';
import type { CoordType } from './coordTypes';
import { fetchCoordTypeColors } from './fetchCoordTypeColors';

/** The products of a harmony; while new filters are searched for, those of the old ones. */
export function useCombinations(wrapper: ColorWrapper, type: CoordType, filters: FilterDescriptor[]) {
  // Whatever should start a new search has to be part of this string. Filters count by k and v.
  const question = JSON.stringify([
    type.key,
    wrapper.product?.uuid,
    wrapper.selectedIndex,
    ...filters.map(({ k, v }) => [k, v]),
  ]);
  const { outcome, retry } = useOutcome(question, async () => {
    const color = wrapper.selectedColor();
    return color ? fetchCoordTypeColors(color, type, filters) : [];
  });
  const [ended, setEnded] = useState<{ type: CoordType; outcome: SearchOutcome<FoundProduct[]> }>();
  // Setting state while rendering makes React render again at once; the comparison with the stored
  // outcome ends that.
  if (outcome.state !== 'searching' && outcome !== ended?.outcome) setEnded({ type, outcome });
  // Another harmony shows its own waiting state, not the products of the previous one.
  const isOldShown = outcome.state === 'searching' && ended?.type === type && ended.outcome.state === 'found';
  return { outcome: isOldShown ? ended.outcome : outcome, retry };
}
