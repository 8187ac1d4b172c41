import type { FilterDescriptor } from '@/color/FilterDescriptor';

/** The filters of a library as the native module hands them out; it passes any further field through. */
export interface NativeFilterSet {
  availableFilters: FilterDescriptor[];
  selectedFilters: FilterDescriptor[];
  /** Added by the app: the filters without any selection. */
  allFilters?: FilterDescriptor[];
  isInspirationsFilterSet?: boolean;
  [field: string]: unknown;
}

export interface QuilletColorEvents {
  /** `progress` in percent. */
  productDownloadDidUpdate: { progress: number };
}

/** The colour-library module as the app sees it, whether the maker's or this one. */
export interface QuilletColor {
  addListener<Name extends keyof QuilletColorEvents>(
    name: Name,
    listener: (event: QuilletColorEvents[Name]) => void,
  ): { remove(): void };

  /** Chooses the package that searches and filters are about. */
  start(options: unknown): Promise<{ has_inspirations: boolean }>;
  isDownloadRequired(options: unknown): Promise<{ should_update: boolean }>;
  download(options: unknown): Promise<void>;
  /** The stopped download fails. */
  cancelDownload(): Promise<void>;
  fetchProductsFilterSet(options?: unknown): Promise<NativeFilterSet>;
  fetchInspirationsFilterSet(): Promise<NativeFilterSet>;
  selectFilter(filter: FilterDescriptor, filterSet: NativeFilterSet): Promise<NativeFilterSet>;
  deselectFilter(filter: FilterDescriptor, filterSet: NativeFilterSet): Promise<NativeFilterSet>;
  /** Rows as the search service's client makes them. */
  search(search: unknown): Promise<SearchResultRow[]>;
  /** A reading in the instruments' own form. */
  recompute(options: unknown): Promise<unknown>;
}

export interface NativeLab {
  lab: { L: number; a: number; b: number; illuminant: string; observer: string };
  batch: string;
  model?: string;
}

export interface SearchResultRow {
  matched_color_index: number;
  product: unknown;
  delta_e?: number;
  matching_batch?: string;
  matching_model?: string;
  matching_lab?: NativeLab;
  input_lab?: NativeLab;
  matching_chain_entry?: {
    priority: number;
    model: string | null;
    batch: string;
    input_model: string | null;
    input_batch: string;
    type: string;
    lookup_key: string;
  };
}
