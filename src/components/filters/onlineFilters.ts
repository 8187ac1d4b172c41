import { type FilterDescriptor, isSameFilter } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import { byTranslatedValue, type FilterLists } from '@/color/ProductFilterSet';
import { fetchOnlineFilters, fetchOnlineInspirationFilters } from '@/search/online/onlineSearch';

// For packages that are searched online the search service says which filters remain for a selection.

type Filters = readonly FilterDescriptor[];

const isBrand = ({ k }: FilterDescriptor) => ['brand', 'vendor'].includes(k.toLowerCase());

const identity = ({ k, v }: FilterDescriptor) => `${k}::${v}`;

const fetchFor = ({ isInspirationsFilterSet }: FilterSet, selected: Filters) =>
  (isInspirationsFilterSet ? fetchOnlineInspirationFilters : fetchOnlineFilters)(selected);

/** Values of the keys that were just changed stay choosable; so do brands where the service names none. */
function offeredValues(filterSet: FilterSet, answer: Filters, changedKeys: string[], next: Filters) {
  const previous = (key: string) => filterSet.availableFilters.filter(({ k }) => k === key);
  const hasAnswer = (key: string) => answer.some(({ k }) => k === key);
  const restored = ['brand', 'vendor'].filter((key) => !changedKeys.includes(key) && !hasAnswer(key));
  const offered = [
    ...answer.filter(({ k }) => !changedKeys.includes(k)),
    ...[...changedKeys, ...restored].flatMap(previous),
    ...next,
  ];
  const known = new Set(filterSet.allFilters.map(identity));
  return [...new Map(offered.map((filter) => [identity(filter), filter])).values()]
    .filter((filter) => known.has(identity(filter)))
    .sort(byTranslatedValue);
}

/** A brand is judged by its own answer; one whose products all lack the chosen values would only hide matches. */
async function brandsWithout(
  chosen: Filters,
  brands: Filters,
  probes: readonly Promise<{ availableFilters: Filters }>[],
): Promise<FilterDescriptor[]> {
  const answers = await Promise.all(probes);
  const lacking = answers.flatMap(({ availableFilters }, index) =>
    availableFilters.some((offered) => chosen.some(isSameFilter(offered))) ? [] : brands[index],
  );
  return lacking.length < brands.length ? lacking : [];
}

const mostProbes = 6;

/**
 * Works out one toggle; the set stays as it is. Another brand or vendor drops what was chosen under other keys, and
 * brands that have nothing under a newly chosen key are dropped.
 */
export async function onlineToggleFilter(
  filter: FilterDescriptor,
  filterSet: FilterSet,
): Promise<FilterLists> {
  const wasSelected = filterSet.isFilterSelected(filter);
  const toggled = wasSelected
    ? filterSet.selectedFilters.filter((selected) => !isSameFilter(filter)(selected))
    : [...filterSet.selectedFilters, filter];
  const next = isBrand(filter) ? toggled.filter(isBrand) : toggled;

  const brands = next.filter(isBrand);
  const others = next.filter((selected) => !isBrand(selected));
  const isProbed = !wasSelected && !isBrand(filter) && brands.length >= 2 && brands.length <= mostProbes;
  const probes = isProbed ? brands.map((brand) => fetchFor(filterSet, [...others, brand])) : [];
  const [{ availableFilters }, lacking] = await Promise.all([
    fetchFor(filterSet, next),
    brandsWithout(
      others.filter(({ k }) => k === filter.k),
      isProbed ? brands : [],
      probes,
    ),
  ]);
  return {
    selectedFilters: next.filter((selected) => !lacking.includes(selected)),
    availableFilters: offeredValues(filterSet, availableFilters, [filter.k], next),
  };
}

/** The offered values for the selection as it stands. */
export async function refreshedFilters(filterSet: FilterSet): Promise<FilterDescriptor[]> {
  const selected = [...filterSet.selectedFilters];
  const { availableFilters } = await fetchFor(filterSet, selected);
  const keys = [...new Set(selected.map(({ k }) => k))];
  return offeredValues(filterSet, availableFilters, keys, selected);
}

/** Takes several values away at once, as when all of a key are cleared. */
export async function withoutFilters(filterSet: FilterSet, cleared: Filters): Promise<FilterLists> {
  const kept = filterSet.selectedFilters.filter((selected) => !cleared.some(isSameFilter(selected)));
  const next = cleared.some(isBrand) ? kept.filter(isBrand) : kept;
  const { availableFilters } = await fetchFor(filterSet, next);
  const keys = [...new Set(cleared.map(({ k }) => k))];
  return {
    selectedFilters: next,
    availableFilters: offeredValues(filterSet, availableFilters, keys, next),
  };
}
