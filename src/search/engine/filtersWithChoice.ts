import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { groupBy } from '@/lib/groupBy';

/** A key with a single value offers no choice. */
export function filtersWithChoice(filters: readonly FilterDescriptor[]): FilterDescriptor[] {
  const groups = groupBy(filters, ({ k }) => k);
  return filters.filter(({ k }) => groups.get(k)?.length !== 1);
}
