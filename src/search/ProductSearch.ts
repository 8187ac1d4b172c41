import { CurrentUser } from '@/account/CurrentUser';
import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import type { ColorSearchTerm } from '@/color/ColorProvider';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { GenericColorSearchTerm } from '@/color/GenericColorSearchTerm';
import type { OnlineMode } from '@/color/ProductFilterSet';
import { ColorDelta, type DeltaFormula } from '@/color-science/ColorDelta';
import type { Illuminant, Observer } from '@/color-science/conditions';
import { ModelDetector } from '@/color-science/ModelDetector';
import { nativeModules } from '@/platform/nativeModules';
import type { ProductSearchJSON, SearchResultRow } from '@/platform/nativeModules/QuilletColor.types';
import { answerInTime } from './answerInTime';
import { executeOnlineSearch } from './online/onlineSearch';
import { orderBatchedLabs } from './orderBatchedLabs';
import { type ProductSearchResult, toProductSearchResult } from './ProductSearchResult';
import { hasSQLiteDatabase } from './sqlite/productDatabases';
import { SQLITE_SEARCH_ENABLED, searchWithSQLite } from './sqlite/searchWithSQLite';

export interface ColorSearchOptions {
  illuminant: Illuminant;
  observer: Observer;
  delta_e: DeltaFormula;
  max_delta_e: number;
  /** The instrument batch that the user wants to compare in. */
  target_batch: string | null;
  /** Both name another package than the active one. */
  subscription_id: string | null;
  package_id: string | null;
  measurement_condition_batch?: string | null;
  disable_adjusted_matching?: boolean;
}

export interface SortDescriptor {
  sort_key: string;
  sort_ascending: boolean;
}

export interface ProductSearchResponse {
  /** How many `all_results` there are. */
  count: number;
  results: ProductSearchResult[];
  /** Also those that `results` leaves out, since they don't come from an instrument's own batch. */
  all_results: ProductSearchResult[];
}

const maxDeltaE = 10;

const servicesFormula: DeltaFormula = 'de_2000';

const beginsWithNumber = (batch = '') => /^\d/.test(batch);

/** The first generation of instruments compares in one of two batches. */
const firstGenerationBatch = (term: ColorSearchTerm) =>
  term.batchedLabs()?.find(({ batch }) => batch === '99' || batch === '95')?.batch ?? '95';

/** The service knows one formula only. Its order stays; the shown difference is the user's. */
const withDifferenceBy =
  (formula: DeltaFormula) =>
  (result: ProductSearchResult): ProductSearchResult => {
    const { match_details } = result;
    if (formula === servicesFormula || !match_details) return result;
    const { input_lab, matching_lab } = match_details;
    return { ...result, delta_e: ColorDelta.compare(formula, input_lab, matching_lab) };
  };

/** While the user switches packages, the native library still answers for the one of before unless told otherwise. */
function withPackage(request: ProductSearchJSON): ProductSearchJSON {
  const { color_search_opts: options } = request;
  const { active_subscription: active } = CurrentUser;
  if (options?.package_id || !active) return request;
  const ids = { package_id: String(active.package_id), subscription_id: String(active.id) };
  return { ...request, color_search_opts: { ...options, ...ids } };
}

async function findRows(request: ProductSearchJSON): Promise<SearchResultRow[]> {
  if (request.online_mode === 'online') return executeOnlineSearch(request);
  const search = withPackage(request);
  const packageId = search.color_search_opts?.package_id;
  const isOwnSearch = SQLITE_SEARCH_ENABLED && packageId && (await hasSQLiteDatabase(String(packageId)));
  return answerInTime(
    isOwnSearch ? searchWithSQLite(search, String(packageId)) : nativeModules.QuilletColor.search(search),
  );
}

/** A request for the products of a library: close to a colour, with a text, or all of them. */
export class ProductSearch {
  static readonly MAX_DELTA_E_THRESHOLD = maxDeltaE;

  static readonly allSortKeys = () => ['Vendor Order', 'Name', 'Code', 'Saturation', 'Brightness', 'Hue'];

  static InspirationSearch(): ProductSearch {
    return newSearch({ search_type: 'inspirations', online_mode: 'online' });
  }

  static ProductSearch(mode: OnlineMode = 'offline'): ProductSearch {
    return newSearch({ online_mode: mode });
  }

  skip = 0;
  limit = 20;
  search_type: 'products' | 'inspirations' = 'products';
  filter_descriptors: FilterDescriptor[] = [];
  online_mode: OnlineMode = 'offline';
  sort_descriptors: SortDescriptor[] = [
    { sort_key: 'Vendor Order', sort_ascending: true },
    { sort_key: 'Code', sort_ascending: true },
  ];
  text_term?: string | null;
  color_term?: ColorSearchTerm | null;
  color_search_opts: ColorSearchOptions = {
    illuminant: 'D50',
    observer: 'TWO_DEGREE',
    delta_e: 'de_2000',
    max_delta_e: maxDeltaE,
    target_batch: null,
    subscription_id: null,
    package_id: null,
  };

  addFilter(filter: FilterDescriptor): void {
    this.filter_descriptors.push(filter);
  }

  /** A colour takes the place of a text. */
  set colorSearchTerm(term: ColorSearchTerm | null | undefined) {
    this.color_term = term;
    if (term) this.text_term = undefined;
  }

  get isColorSearch(): boolean {
    return Boolean(this.color_term);
  }

  get batchRestriction(): string | null {
    return this.color_search_opts.target_batch;
  }

  set batchRestriction(batch: string | null) {
    this.color_search_opts.target_batch = batch;
  }

  get targetIlluminant(): Illuminant {
    return this.color_search_opts.illuminant;
  }

  set targetIlluminant(illuminant: Illuminant) {
    this.color_search_opts.illuminant = illuminant;
  }

  get targetObserver(): Observer {
    return this.color_search_opts.observer;
  }

  set targetObserver(observer: Observer) {
    this.color_search_opts.observer = observer;
  }

  /** The result cache compares this text, so the order of the keys matters. */
  toJSON() {
    return {
      skip: this.skip,
      limit: this.limit,
      search_type: this.search_type,
      filter_descriptors: this.filter_descriptors,
      sort_descriptors: this.sort_descriptors,
      color_search_opts: this.color_search_opts,
      online_mode: this.online_mode,
      ...(this.text_term && { text_term: this.text_term }),
      ...(this.color_term && {
        color_term: GenericColorSearchTerm.fromColorSearchTerm(this.color_term).toJSON(),
      }),
    };
  }

  /** Batches of old colorimeters exist under one light only. */
  ensureValidMeasurementConditions(): void {
    const labs = this.color_term?.batchedLabs();
    if (!labs?.length || !labs.every(({ batch }) => beginsWithNumber(batch))) return;
    Object.assign(this.color_search_opts, { target_batch: null, illuminant: 'D50', observer: 'TWO_DEGREE' });
  }

  async search(): Promise<ProductSearchResponse> {
    this.settleConditions();
    // What changes while the answer is on its way belongs to the next search.
    const request = this.toRequest();
    const { delta_e } = this.color_search_opts;
    const rows = await findRows(request);
    const found = rows.map(toProductSearchResult);
    const all_results = request.online_mode === 'online' ? found.map(withDifferenceBy(delta_e)) : found;
    const results = request.color_search_opts?.disable_adjusted_matching
      ? all_results.filter(({ matching_batch }) => matching_batch !== BATCH_ADJUSTED)
      : all_results;
    return { count: all_results.length, results, all_results };
  }

  /** Filters, order, page size and the other conditions stay. */
  reset(): void {
    this.colorSearchTerm = undefined;
    this.text_term = undefined;
    this.skip = 0;
    delete this.color_search_opts.measurement_condition_batch;
  }

  /** A search does so by itself; whoever only shows a request calls it. */
  settleConditions(): this {
    this.ensureValidMeasurementConditions();
    this.settleMeasurementConditionBatch();
    return this;
  }

  private settleMeasurementConditionBatch(): void {
    const { color_term: term, color_search_opts: options } = this;
    if (!term) {
      delete options.measurement_condition_batch;
      return;
    }
    options.measurement_condition_batch = ModelDetector.isColorZephor1(term.model ?? '')
      ? firstGenerationBatch(term)
      : options.target_batch;
  }

  /** The target batch reaches the matching side only as the first of the colour's Labs. */
  private toRequest(): ProductSearchJSON {
    const request: ProductSearchJSON = JSON.parse(JSON.stringify(this));
    const { target_batch, package_id, subscription_id, ...options } = request.color_search_opts ?? {};
    if (request.color_term?.batched_labs) {
      request.color_term.batched_labs = orderBatchedLabs(
        request.color_term.batched_labs,
        this.color_search_opts.target_batch,
      );
    }
    request.color_search_opts = {
      ...options,
      ...(subscription_id ? { subscription_id } : {}),
      ...(package_id ? { package_id } : {}),
    };
    return request;
  }
}

/** Stands outside of the class, as its members of the same name would hide it. */
const newSearch = (fields: Partial<ProductSearch>): ProductSearch =>
  Object.assign(new ProductSearch(), fields);
