/*
 * Answers which filters a search can offer, as three lists of one shape: filters grouped by key,
 * with each value beside its translation. The chosen filters are looked up in the full list first,
 * so that they carry the translations found there.
 */
import { groupBy } from '@/lib/groupBy';
import type { FilterValue } from '@/search/engine/filterCondition';
import { type FilterIndex, narrowFilters } from '@/search/engine/filterIndex';
import type { LibraryFilter } from '@/search/engine/library.types';

const toGroups = (filters: readonly LibraryFilter[]) =>
  [...groupBy(filters, ({ k }) => k)].map(([key, values]) => ({
    filter_key: key,
    filter_key_translated: values[0].kt ?? key,
    filter_values: values.map(({ v, vt }) => ({ filter_value: v, filter_value_translated: vt ?? v })),
  }));

const isSame = (a: FilterValue, b: FilterValue) =>
  a.k.toLowerCase() === b.k.toLowerCase() && a.v.toLowerCase() === b.v.toLowerCase();

/** All filters of a library, the chosen ones, and those that still lead to something. */
export function answerFilters(
  index: FilterIndex,
  kind: 'products' | 'inspirations',
  selected: readonly FilterValue[],
) {
  const all = narrowFilters(index, kind, []);
  // A chosen filter that the library lacks stays in its list: with `kt` and `vt` null, `toGroups`
  // shows the plain key and value instead.
  return {
    all_filters: toGroups(all),
    current_filters: toGroups(
      selected.map(
        (filter) => all.find((known) => isSame(known, filter)) ?? { ...filter, kt: null, vt: null },
      ),
    ),
    available_filters: toGroups(narrowFilters(index, kind, selected)),
  };
}
