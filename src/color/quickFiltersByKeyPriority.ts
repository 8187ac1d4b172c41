import type { FilterDescriptor } from './FilterDescriptor';

interface Priority {
  limit: number;
  keys: string[];
}

const standardPriority: Priority = {
  limit: 12,
  keys: ['category', 'vendor', 'brand', 'collection', 'inspirations_room', 'inspirations_space'],
};

const mirvoPriority: Priority = {
  limit: 7,
  keys: ['product', 'colour availability', 'colour category'],
};

const mirvoOrder = [
  'plendor qrf200',
  'plendor lucenta',
  'standard',
  'almanor',
  'technically feasible',
  'ral k5',
  'ral d2',
  'british standard',
];

function mirvoRank({ v }: FilterDescriptor): number {
  const value = v?.toLowerCase() ?? '';
  const rank = mirvoOrder.findIndex((prefix) => value.startsWith(prefix));
  return rank < 0 ? mirvoOrder.length : rank;
}

/** All filters of a key stay together, so the last key may lead past the limit. */
function gather(keys: string[], limit: number, filtersForKey: (key: string) => FilterDescriptor[]) {
  const gathered: FilterDescriptor[] = [];
  for (const key of keys) {
    if (gathered.length >= limit) break;
    const filters = filtersForKey(key);
    if (filters.length > 1) gathered.push(...filters);
  }
  return gathered;
}

/** The filters that narrow a search best, taken key by key; a key with one value cannot narrow it. */
export function quickFiltersByKeyPriority(
  filtersForKey: (key: string) => FilterDescriptor[],
  allKeys: string[],
  editionName?: string,
): FilterDescriptor[] {
  const isMirvo = editionName === 'mirvo';
  const { limit, keys } = isMirvo ? mirvoPriority : standardPriority;

  const gathered = gather(keys, limit, filtersForKey);
  if (gathered.length === 0) {
    return gather(
      allKeys.filter((key) => !keys.includes(key)),
      limit,
      filtersForKey,
    );
  }
  return isMirvo ? gathered.sort((a, b) => mirvoRank(a) - mirvoRank(b)) : gathered;
}
