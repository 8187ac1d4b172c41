import { AlertManager } from '@/app/alerts/AlertManager';
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterSet } from '@/color/FilterSet';
import { strings } from '@/i18n/strings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { attachAndStoreTopHitToColorReading } from './attachAndStoreTopHitToColorReading';
import { colorMatchFiltersWithoutInspirations } from './filters/inspirationFilters';
import { findCompatibleBatch } from './findCompatibleBatch';
import type { ProductSearch, ProductSearchResponse } from './ProductSearch';
import type { ProductSearchResult } from './ProductSearchResult';
import type { SearchRounds } from './SearchRounds';
import { searchKey } from './searchKey';
import {
  cacheSearchResults,
  extractResultIds,
  getCachedSearch,
  storeSearchResults,
} from './searchResultCache';

/** What a result tab hands to its searches. */
export interface SearchTab {
  productSearch?: ProductSearch | null;
  setSearchResults(ids: string[] | null): void;
  setLoading(isLoading: boolean): void;
  /** The latest scan, until it is stored with its best match. All tabs share it. */
  lastColorReading: { current: ColorReading | null };
  rounds: SearchRounds;
  /** Where the Falcrest edition looks when its own library has nothing close. */
  ralSearch?: ProductSearch | null;
  excludeInspirations?: boolean;
}

export interface SearchOptions {
  searchWrapper?: ColorWrapper | null;
  targetBatch?: string | null;
  forceOnline?: boolean;
}

type Filters = FilterSet | null | undefined;

/** Above it the Falcrest edition also offers a RAL colour. */
const closeEnoughForFalcrest = 2;

function warnOfUnfitInstrument({ results, all_results }: ProductSearchResponse) {
  if (results.length > 0 || all_results.length === 0) return;
  const isKelvor = themeProvider.name === 'kelvor';
  AlertManager.showAlert(
    strings.common.warning,
    isKelvor ? strings.orvik.no_matches_for_hardware : strings.errors.invalid_instrument_error,
  );
}

async function closestRalColor(tab: SearchTab): Promise<ProductSearchResult | undefined> {
  const { ralSearch, productSearch } = tab;
  if (!ralSearch) return undefined;
  Object.assign(ralSearch, { color_term: productSearch?.color_term, skip: 0, limit: 1 });
  return (await ralSearch.search().catch(() => undefined))?.results[0];
}

const matchType = { k: 'match type', kt: 'match type', v: 'falcrest_custom', vt: 'falcrest_custom' };

/** A RAL colour that is closer than everything in the library goes first, marked as one to be mixed. */
async function withRalColor(results: ProductSearchResult[], tab: SearchTab): Promise<ProductSearchResult[]> {
  const { delta_e = 0 } = results[0] ?? {};
  if (!themeManager.isFalcrest || delta_e <= closeEnoughForFalcrest) return results;
  const ral = await closestRalColor(tab);
  if (!ral) return results;
  ral.productWithSelectedColor.product.product_attributes.push(matchType);
  return (ral.delta_e ?? Number.POSITIVE_INFINITY) < delta_e ? [ral, ...results] : results;
}

/** The best match belongs to the scan that was searched for, however late the answer comes. */
function keepBestMatch(
  scan: ColorReading | null,
  results: ProductSearchResult[],
  { lastColorReading }: SearchTab,
) {
  if (!scan || scan.extra_data.top_match) return;
  attachAndStoreTopHitToColorReading(scan, results).then(
    () => {
      if (lastColorReading.current === scan) lastColorReading.current = null;
    },
    // The scan keeps waiting for the next search.
    () => {},
  );
}

function prepare(search: ProductSearch, tab: SearchTab, filterSet: Filters, options: SearchOptions): void {
  const { searchWrapper, targetBatch } = options;
  if (searchWrapper && targetBatch) {
    const supported = searchWrapper.selectedColor()?.supported_batches ?? [];
    search.batchRestriction = findCompatibleBatch(targetBatch, supported);
  }
  search.filter_descriptors =
    filterSet && tab.excludeInspirations
      ? colorMatchFiltersWithoutInspirations(filterSet)
      : (filterSet?.selectedFilters ?? []);
  search.skip = 0;
}

/** Asks in the forced mode, but leaves the request in its own. */
function ask(search: ProductSearch, forceOnline = false) {
  const ownMode = search.online_mode;
  if (forceOnline) search.online_mode = 'online';
  try {
    const key = searchKey(search);
    const cachedIds = getCachedSearch(key);
    // By the time of the answer the request may be somebody else's.
    return { key, cachedIds, asked: { ...search }, answer: cachedIds ? undefined : search.search() };
  } finally {
    search.online_mode = ownMode;
  }
}

/** Lists what a tab's request finds, from the cache where the same was asked before. */
export async function updateSearchResults(
  tab: SearchTab,
  filterSet: Filters,
  options: SearchOptions = {},
): Promise<void> {
  const { productSearch: search, setSearchResults, setLoading, lastColorReading } = tab;
  if (!search) return;
  const round = tab.rounds.begin();
  const sample = options.searchWrapper ?? null;
  const scan = lastColorReading.current === search.color_term ? lastColorReading.current : null;
  try {
    prepare(search, tab, filterSet, options);
    const { key, cachedIds, asked, answer } = ask(search, options.forceOnline);
    setSearchResults(cachedIds ?? []);
    if (!answer) return;
    setLoading(true);

    const response = await answer;
    appTracker.trackProductSearch(asked, response.results);
    if (round.isNewest()) warnOfUnfitInstrument(response);
    const results = await withRalColor(response.results, tab);
    keepBestMatch(scan, results, tab);
    if (!round.isNewest()) {
      storeSearchResults(key, results, sample);
      return;
    }
    cacheSearchResults(key, results, sample);
    setSearchResults(extractResultIds(results));
  } catch {
    // The list stays empty; the next scan or text searches again.
  } finally {
    if (round.isNewest()) setLoading(false);
  }
}
