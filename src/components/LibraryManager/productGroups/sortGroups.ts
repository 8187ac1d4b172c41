import type { ProductGroup } from '@/datastore/library/ProductGroup';
import type { SortDirection } from '../SortBar';

export type GroupSortKey = 'updated_at' | 'name';

export interface GroupSort {
  key: GroupSortKey;
  direction: SortDirection;
}

/** By the codes of the characters, which puts capitals first. Equal ones keep their order. */
export function sortGroups(groups: readonly ProductGroup[], { key, direction }: GroupSort): ProductGroup[] {
  const [before, after] = direction === 'descending' ? [1, -1] : [-1, 1];
  return groups.toSorted((one, other) => {
    const [a, b] = [one[key] ?? '', other[key] ?? ''];
    if (a === b) return 0;
    return a < b ? before : after;
  });
}
