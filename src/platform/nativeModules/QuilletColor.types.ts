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

/** Digits, as a number or a text. */
type Id = number | string;

interface StartOptions {
  device_api_key: string;
  session_token?: string;
  subscription_id: Id;
  package_id: Id;
  platform_id: string;
  urls: { product_download: readonly string[] };
  /** Rights that change what the library shows. */
  options: readonly object[];
}

interface LibraryOptions {
  /** Addresses of the library's archive, tried in their order. */
  urls: readonly string[];
  package_id: Id;
  subscription_id: Id;
}

interface FilterSetOptions {
  isInspirationFilterSet: boolean;
  online_mode: string;
  /** The started package unless named. */
  package_id?: Id;
  subscription_id?: Id;
}

export interface ProductSearchJSON {
  skip?: number;
  limit?: number;
  search_type?: string;
  filter_descriptors?: readonly FilterDescriptor[];
  /** Keys are "Vendor Order", "Name", "Code", "Saturation", "Brightness" and "Hue". */
  sort_descriptors?: readonly { sort_key: string; sort_ascending: boolean }[];
  text_term?: string;
  color_term?: {
    adjusted_lab?: object;
    /** As `BatchedLabColor.toBatchedJSON` writes them. */
    batched_labs?: readonly object[];
    batch?: string;
    model?: string;
    serial?: string;
  };
  color_search_opts?: {
    illuminant?: string;
    observer?: string;
    /** Id of the colour-difference formula. */
    delta_e?: string;
    max_delta_e?: number;
    measurement_condition_batch?: string | null;
    disable_adjusted_matching?: boolean;
    /** The started package unless named. */
    package_id?: Id | null;
    [option: string]: unknown;
  };
  online_mode?: string;
}

/** The colour-library module as the app sees it, whether the maker's or this one. */
export interface QuilletColor {
  addListener<Name extends keyof QuilletColorEvents>(
    name: Name,
    listener: (event: QuilletColorEvents[Name]) => void,
  ): { remove(): void };

  /** Chooses the package that searches and filters are about. */
  start(options: StartOptions): Promise<{ has_inspirations: boolean }>;
  isDownloadRequired(options: LibraryOptions): Promise<{ should_update: boolean }>;
  download(options: LibraryOptions): Promise<void>;
  /** The stopped download fails. */
  cancelDownload(): Promise<void>;
  fetchProductsFilterSet(options?: FilterSetOptions): Promise<NativeFilterSet>;
  fetchInspirationsFilterSet(): Promise<NativeFilterSet>;
  selectFilter(filter: FilterDescriptor, filterSet: NativeFilterSet): Promise<NativeFilterSet>;
  deselectFilter(filter: FilterDescriptor, filterSet: NativeFilterSet): Promise<NativeFilterSet>;
  /** Rows as the search service's client makes them. */
  search(search: ProductSearchJSON): Promise<SearchResultRow[]>;
  /** A reading in the instruments' own form. */
  recompute(options: { serial: string; raw_colors: readonly number[] }): Promise<unknown>;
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
  /** The search service's own account of the match. */
  match_info?: Readonly<Record<string, unknown>>;
}
