/*
 * Keeps the filters on offer and the selected ones of a package, and asks its database what
 * remains after each selection. The service looks the database up at every step, so one that was
 * closed and replaced in between is picked up. `initialize` fills a set from the database,
 * `fromJSON` from lists that were saved.
 */
import { type FilterDescriptor, isSameFilter, readFilterDescriptors } from '@/color/FilterDescriptor';
import { type FilterService, ProductFilterSet } from '@/color/ProductFilterSet';
import { toRecord } from '@/lib/json';
import { toFilterDescriptor } from '../engine/toFilterDescriptor';
import { getSQLiteSearch } from './productDatabases';

/**
 * The result is `undefined` without a database, which differs from an empty list: `initialize`
 * then leaves the set as it is.
 */
const allFiltersOf = async (packageId: string) =>
  (await (await getSQLiteSearch(packageId))?.getAllFilters())?.map(toFilterDescriptor);

/** Without a database what is offered stays. */
async function narrow(packageId: string, set: ProductFilterSet, selectedFilters: FilterDescriptor[]) {
  // A filter without a value can't narrow anything in the database, so it is left out of the
  // question but stays selected.
  const selection = selectedFilters.flatMap(({ k, v }) => (v === undefined ? [] : { k, v }));
  const narrowed = await (await getSQLiteSearch(packageId))?.getAvailableFilters(selection);
  // An empty answer counts as an answer; the old filters stay only when there was no database to
  // ask.
  return { selectedFilters, availableFilters: narrowed?.map(toFilterDescriptor) ?? set.availableFilters };
}

const filterService = (packageId: string): FilterService => ({
  // Selecting a filter twice adds no duplicate, but the available filters are still asked for
  // again.
  selectFilter: (filter, set) =>
    narrow(
      packageId,
      set,
      set.isFilterSelected(filter) ? set.selectedFilters : [...set.selectedFilters, filter],
    ),
  // Filters are compared by `isSameFilter`, not by identity, so a copy that was read from JSON can
  // be deselected too.
  deselectFilter: (filter, set) =>
    narrow(
      packageId,
      set,
      set.selectedFilters.filter((other) => !isSameFilter(filter)(other)),
    ),
  async fetchAllFilters() {
    const filters = (await allFiltersOf(packageId)) ?? [];
    return { availableFilters: filters, allFilters: filters };
  },
});

/** The filters of a package's product database, narrowed by its own statements. */
export class SQLiteFilterSet extends ProductFilterSet {
  constructor(readonly packageId: string) {
    super({}, [], filterService(packageId));
  }

  /**
   * The service consists of functions, which JSON can't hold, so the constructor makes it anew
   * from the package id before the lists are put in.
   */
  static fromJSON(packageId: string, json: unknown): SQLiteFilterSet {
    const { availableFilters, selectedFilters, allFilters, isInspirationsFilterSet } = toRecord(json);
    return Object.assign(new SQLiteFilterSet(packageId), {
      availableFilters: readFilterDescriptors(availableFilters),
      selectedFilters: readFilterDescriptors(selectedFilters),
      allFilters: readFilterDescriptors(allFilters),
      isInspirationsFilterSet: isInspirationsFilterSet === true,
    });
  }

  /**
   * `allFilters` must be set before `reset`, which copies the available filters from it.
   */
  async initialize(): Promise<void> {
    const filters = await allFiltersOf(this.packageId);
    if (!filters) return;
    this.allFilters = filters;
    await this.reset();
  }

  /** Needs no statement. */
  override async reset(): Promise<void> {
    // A copy, so that changing the available list leaves `allFilters` whole.
    this.availableFilters = [...this.allFilters];
    this.selectedFilters = [];
  }

  /**
   * A clone carries over what `fromJSON` reads; a new field has to be added there, or clones lose
   * it.
   */
  override clone(): SQLiteFilterSet {
    return SQLiteFilterSet.fromJSON(this.packageId, this);
  }
}
