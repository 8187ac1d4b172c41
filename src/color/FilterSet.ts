import type { FilterDescriptor } from './FilterDescriptor';

export interface QuickFilterOptions {
  showVendorFilterOnly?: boolean;
  /** Name of the running edition. */
  brand?: string;
  moveSelectedToFront?: boolean;
}

/** What the filter bar and the filter screens ask of a library's filters, whichever library it is. */
export interface FilterSet {
  allFilters: FilterDescriptor[];
  availableFilters: FilterDescriptor[];
  selectedFilters: FilterDescriptor[];
  isInspirationsFilterSet: boolean;
  isFilterSelected(filter: FilterDescriptor): boolean;
  selectFilter(filter: FilterDescriptor): Promise<FilterSet>;
  deselectFilter(filter: FilterDescriptor): Promise<FilterSet>;
  toggleFilter(filter: FilterDescriptor): Promise<FilterSet>;
  reset(online?: boolean): Promise<unknown>;
  clone(): FilterSet;
  quickFilters(options?: QuickFilterOptions): FilterDescriptor[];
  availableFiltersWithSearchText(text?: string): FilterDescriptor[];
  availableTranslatedFilterKeys(text?: string): string[];
  availableFiltersForTranslatedKey(key: string, text?: string): FilterDescriptor[];
  titleTransformation(editionName?: string): 'none' | 'capitalize';
}
