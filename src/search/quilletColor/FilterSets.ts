import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { NativeFilterSet } from '@/platform/nativeModules/QuilletColor.types';
import { type FilterIndex, narrowFilters } from '../engine/filterIndex';
import { filtersWithChoice } from '../engine/filtersWithChoice';
import type { SearchType } from '../engine/searchRequest.types';
import { toFilterDescriptor } from '../engine/toFilterDescriptor';

const availableIn = (
  index: FilterIndex,
  kind: SearchType,
  selected: readonly FilterDescriptor[],
): FilterDescriptor[] =>
  narrowFilters(
    index,
    kind,
    selected.flatMap(({ k, v }) => (v ? [{ k, v }] : [])),
  ).map(toFilterDescriptor);

/** The app drops keys with a single value before it hands a set back. */
const fingerprint = (filters: readonly FilterDescriptor[]): string =>
  filtersWithChoice(filters)
    .map(({ k, v }) => JSON.stringify([k, v]))
    .sort()
    .join();

/** Hands out the filters of packages and narrows them by a selection. */
export class FilterSets {
  /**
   * Filter sets don't say which package they belong to, and not all belong to the started one. So every set
   * that was handed out is known again by its filters.
   */
  private readonly packageIds = new Map<string, string>();

  constructor(private readonly indexOf: (packageId: string, isOnline: boolean) => Promise<FilterIndex>) {}

  async fetch(packageId: string, kind: SearchType, isOnline: boolean): Promise<NativeFilterSet> {
    const availableFilters = availableIn(await this.indexOf(packageId, isOnline), kind, []);
    this.packageIds.set(fingerprint(availableFilters), packageId);
    return { availableFilters, selectedFilters: [] };
  }

  /** The set with another selection; all its other fields stay. */
  async withSelection(
    set: NativeFilterSet,
    selectedFilters: FilterDescriptor[],
    startedPackage: string,
  ): Promise<NativeFilterSet> {
    const known = fingerprint(set.allFilters ?? set.availableFilters);
    const packageId = this.packageIds.get(known) ?? startedPackage;
    const kind = set.isInspirationsFilterSet ? 'inspirations' : 'products';
    const index = await this.indexOf(packageId, set.online_mode === 'online');
    const availableFilters = availableIn(index, kind, selectedFilters);
    if (!set.allFilters) this.packageIds.set(fingerprint(availableFilters), packageId);
    return { ...set, availableFilters, selectedFilters };
  }
}
