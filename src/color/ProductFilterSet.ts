/*
 * Keeps the filters of one library in three lists: all, available and selected. Changes of the
 * selection and resets ask the injected FilterService first and then replace the lists in place,
 * so whoever holds the set sees the new state. The remaining queries only read these lists and
 * narrow them by search text, by key or for the short row of quick filters. Keys given to the
 * queries match without regard to case. Cloning goes through the constructor, which drops
 * available filters with unknown keys and sorts by translated value.
 */
import { type FilterDescriptor, isSameFilter } from './FilterDescriptor';
import type { FilterSet, QuickFilterOptions } from './FilterSet';
import { quickFiltersByKeyPriority } from './quickFiltersByKeyPriority';

export type OnlineMode = 'online' | 'offline';

/** Works out which filters still apply after a change of the selection. */
export interface FilterService {
  selectFilter(filter: FilterDescriptor, set: ProductFilterSet): Promise<FilterLists>;
  deselectFilter(filter: FilterDescriptor, set: ProductFilterSet): Promise<FilterLists>;
  fetchAllFilters(options: {
    isInspirationFilterSet: boolean;
    online_mode: OnlineMode;
  }): Promise<Pick<ProductFilterSet, 'availableFilters' | 'allFilters'>>;
}

export interface FilterLists {
  availableFilters: FilterDescriptor[];
  selectedFilters: FilterDescriptor[];
}

/** What a filter set is made from: another set, its stored form, or the answer of a search. */
export interface FilterSetSource extends Partial<FilterLists> {
  online_mode?: OnlineMode;
  isInspirationsFilterSet?: boolean;
}

const { compare } = new Intl.Collator();

/** The order in which people see the values of a key. */
export const byTranslatedValue = (a: FilterDescriptor, b: FilterDescriptor) =>
  compare(a.vt ?? '', b.vt ?? '');

/**
 * An absent left side is never equal, so filters without a translated key simply drop out of a
 * search by that key.
 */
const equalsIgnoringCase = (a: string | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();

/**
 * Repeats are removed before case is ignored: 'Brand', 'brand', 'brand' leaves two entries, which
 * then sort next to each other.
 */
const distinctSorted = (keys: string[]) =>
  [...new Set(keys)].sort((a, b) => compare(a.toLowerCase(), b.toLowerCase()));

function withSearchText(filters: FilterDescriptor[], text: string): FilterDescriptor[] {
  // Without a text the given array itself comes back, not a copy. Callers must not sort or change
  // it in place, because it can be the list that the set holds.
  if (!text) return filters;
  const wanted = text.toLowerCase();
  // Either wording matches: a filter with v 'Red' and vt 'Rot' is found by 're' and by 'ro'. An
  // empty translation falls back to the raw value.
  return filters.filter(({ v = '', vt }) =>
    [vt || v, v].some((value) => value.toLowerCase().includes(wanted)),
  );
}

/** A brand's chip stands for the vendor of the same name too. */
function withoutVendorsShownAsBrand(filters: FilterDescriptor[]): FilterDescriptor[] {
  // With brand 'Acme' and the vendors 'Acme' and 'Other', only the vendor 'Acme' goes. Values have
  // to agree exactly, case included.
  const brands = new Set(filters.filter(({ k }) => k === 'brand').map(({ v }) => v));
  return filters.filter(({ k, v }) => k !== 'vendor' || !brands.has(v));
}

/** The filters of one product library, with the user's selection. */
export class ProductFilterSet implements FilterSet {
  online_mode: OnlineMode;
  availableFilters: FilterDescriptor[];
  selectedFilters: FilterDescriptor[];
  allFilters: FilterDescriptor[];
  productManager: FilterService;
  isInspirationsFilterSet: boolean;

  /**
   * With no `allFilters` there are no known keys, so the available filters end up empty whatever
   * the source holds.
   */
  constructor(source: FilterSetSource, allFilters: FilterDescriptor[] = [], productManager: FilterService) {
    const keys = new Set(allFilters.map(({ k }) => k));
    this.online_mode = source.online_mode ?? 'offline';
    // Filtering makes a new array, so the sort, which works in place, leaves the source's own list
    // in its order.
    this.availableFilters = (source.availableFilters ?? [])
      .filter(({ k }) => keys.has(k))
      .sort(byTranslatedValue);
    // Copied before sorting for the same reason. The selection is not held against the known keys,
    // so a selected filter stays even if its key is gone from `allFilters`.
    this.selectedFilters = [...(source.selectedFilters ?? [])].sort(byTranslatedValue);
    this.allFilters = allFilters;
    this.productManager = productManager;
    this.isInspirationsFilterSet = source.isInspirationsFilterSet ?? false;
  }

  /**
   * The copy gets its own available and selected arrays but shares `allFilters`, the filter
   * objects and the service with this set.
   */
  clone(): ProductFilterSet {
    return new ProductFilterSet(this, this.allFilters, this.productManager);
  }

  /**
   * The service is left out of the stored form, with an empty object in its place; a set that is
   * built again gets its service from the constructor's argument.
   */
  toJSON() {
    const { online_mode, availableFilters, selectedFilters, allFilters, isInspirationsFilterSet } = this;
    return {
      online_mode,
      availableFilters,
      selectedFilters,
      allFilters,
      productManager: {},
      isInspirationsFilterSet,
    };
  }

  isFilterSelected(filter: FilterDescriptor): boolean {
    return this.selectedFilters.some(isSameFilter(filter));
  }

  /**
   * Resolves to this same set. If the service rejects, the assignment is not reached and the error
   * goes to the caller.
   */
  async selectFilter(filter: FilterDescriptor): Promise<this> {
    return this.takeLists(await this.productManager.selectFilter(filter, this));
  }

  async deselectFilter(filter: FilterDescriptor): Promise<this> {
    return this.takeLists(await this.productManager.deselectFilter(filter, this));
  }

  toggleFilter(filter: FilterDescriptor): Promise<this> {
    return this.isFilterSelected(filter) ? this.deselectFilter(filter) : this.selectFilter(filter);
  }

  async reset(online = false): Promise<void> {
    const { availableFilters, allFilters } = await this.productManager.fetchAllFilters({
      isInspirationFilterSet: this.isInspirationsFilterSet,
      online_mode: online ? 'online' : 'offline',
    });
    this.availableFilters = availableFilters;
    this.allFilters = allFilters;
    // The test looks at values, the selection below at keys: once a value 'inspirations' exists,
    // all filters of the key 'category' become selected, not just that one.
    const hasInspirations = allFilters.some(({ v }) => equalsIgnoringCase(v, 'inspirations'));
    this.selectedFilters =
      this.isInspirationsFilterSet && hasInspirations
        ? allFilters.filter(({ k }) => equalsIgnoringCase(k, 'category'))
        : [];
  }

  selectedFiltersForKey(key: string): FilterDescriptor[] {
    return this.selectedFilters.filter(({ k }) => equalsIgnoringCase(k, key));
  }

  /**
   * Three selected values read '3 selected', a single one its translation or else its raw value,
   * and none gives an empty text.
   */
  textForSelectedFiltersForKey(key: string): string {
    const selected = this.selectedFiltersForKey(key);
    return selected.length > 1 ? `${selected.length} selected` : selected[0]?.vt || selected[0]?.v || '';
  }

  availableFiltersWithSearchText(text = ''): FilterDescriptor[] {
    return withSearchText(this.availableFilters, text);
  }

  selectedFiltersWithSearchText(text = ''): FilterDescriptor[] {
    return withSearchText(this.selectedFilters, text);
  }

  availableFiltersForKey(key: string, text = ''): FilterDescriptor[] {
    return this.availableFiltersWithSearchText(text).filter(({ k }) => equalsIgnoringCase(k, key));
  }

  availableFiltersForTranslatedKey(key: string, text = ''): FilterDescriptor[] {
    return this.availableFiltersWithSearchText(text).filter(({ kt }) => equalsIgnoringCase(kt, key));
  }

  /**
   * Selected filters count as well, so a key stays listed while something is chosen under it, even
   * if nothing of it is available any more.
   */
  availableFilterKeys(text = ''): string[] {
    return distinctSorted(this.shownFilters(text).map(({ k }) => k));
  }

  /**
   * Returning an empty array from flatMap drops filters whose translated key is missing or empty.
   */
  availableTranslatedFilterKeys(text = ''): string[] {
    return distinctSorted(this.shownFilters(text).flatMap(({ kt }) => kt || []));
  }

  availableCategories(): FilterDescriptor[] {
    return this.availableFiltersForKey('category');
  }

  availableVendors(): FilterDescriptor[] {
    return this.availableFiltersForKey('vendor');
  }

  /** The short row of filters above match results. */
  quickFilters({
    showVendorFilterOnly = false,
    brand,
    moveSelectedToFront = true,
  }: QuickFilterOptions = {}): FilterDescriptor[] {
    const gathered = quickFiltersByKeyPriority(
      (key) => this.availableFiltersForKey(key),
      this.availableFilterKeys(),
      brand,
    );
    // Selected filters lead the row and are taken out of the gathered ones, so that none of them
    // shows twice.
    const filters = moveSelectedToFront
      ? [...this.selectedFilters, ...gathered.filter((filter) => !this.isFilterSelected(filter))]
      : gathered;

    // Decided first, so `showVendorFilterOnly` has no effect on an inspirations set.
    if (this.isInspirationsFilterSet) {
      return withoutVendorsShownAsBrand(
        filters.filter(({ k, v }) => k !== 'category' || v !== 'Inspirations'),
      );
    }
    // If no vendor is among the filters, the full row is shown instead of an empty one. Vendors on
    // their own need no comparison with brands, since no brand chip stands beside them.
    const vendors = showVendorFilterOnly ? filters.filter(({ k }) => k === 'vendor') : [];
    return vendors.length > 0 ? vendors : withoutVendorsShownAsBrand(filters);
  }

  setupForInspirations(): this {
    this.isInspirationsFilterSet = true;
    return this;
  }

  /**
   * All three lists are cleared, or a removed key could stay selected. Each gets a new array,
   * which leaves a clone that shares `allFilters` untouched.
   */
  removeOptionsForKey(key: string): void {
    const hasOtherKey = ({ k }: FilterDescriptor) => k !== key;
    this.allFilters = this.allFilters.filter(hasOtherKey);
    this.availableFilters = this.availableFilters.filter(hasOtherKey);
    this.selectedFilters = this.selectedFilters.filter(hasOtherKey);
  }

  removeCategoryOptions(): void {
    this.removeOptionsForKey('category');
  }

  titleTransformation(editionName?: string): 'none' | 'capitalize' {
    return editionName === 'mirvo' ? 'none' : 'capitalize';
  }

  /**
   * The text narrows only the available filters. Repeats between the two lists are left in, as the
   * callers remove them.
   */
  private shownFilters(text: string): FilterDescriptor[] {
    return [...this.availableFiltersWithSearchText(text), ...this.selectedFilters];
  }

  /**
   * The arrays are taken over without a copy or a new sort, in the order the service gave them.
   */
  private takeLists({ availableFilters, selectedFilters }: FilterLists): this {
    this.availableFilters = availableFilters;
    this.selectedFilters = selectedFilters;
    return this;
  }
}
