/*
 * Answers a search in a package's library and deals with what follows from the answer: tracking it
 * and warning about an instrument that doesn't fit. askLibrary() builds a key and hands it to
 * keptAnswer() together with the function that does the asking. The results go back unchanged, one
 * page at a time.
 */
import { AlertManager } from '@/app/alerts/AlertManager';
import { store } from '@/app/state/store';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import { assertLongText } from './assertLongText';
import type { IsAsked } from './hooks/useOutcome';
import { keptAnswer } from './keptAnswers';
import type { ProductSearch, ProductSearchResponse } from './ProductSearch';
import type { ProductSearchResult } from './ProductSearchResult';
import { libraryArrivals } from './packages/libraryArrivals';
import { searchKey } from './searchKey';
import { searchLibrary } from './searchLibrary';

function warnOfUnfitInstrument({ results, all_results }: ProductSearchResponse) {
  // Warns only if there are matches in all_results and none in results. If both are empty, nothing
  // was found for any reason, and the instrument is not to blame.
  if (results.length > 0 || all_results.length === 0) return;
  const isKelvor = themeProvider.name === 'kelvor';
  AlertManager.showAlert(
    strings.common.warning,
    isKelvor ? strings.orvik.no_matches_for_hardware : strings.errors.invalid_instrument_error,
  );
}

async function ask(search: ProductSearch, isAsked: IsAsked): Promise<ProductSearchResult[]> {
  // Thrown inside an async function, the error for a short text reaches the caller as a rejected
  // promise, before the library is asked.
  if (search.online_mode === 'online') assertLongText(search);
  const response = await searchLibrary(search);
  // Later pages belong to the same search and would count it again.
  if (search.skip === 0) appTracker.trackProductSearch(search, response.results);
  // Asked after the wait, since the user may have moved on by then; the alert would otherwise
  // appear over another search.
  if (isAsked()) warnOfUnfitInstrument(response);
  return response.results;
}

/**
 * One page of a package's products. Each of the two searches on the phone gives its own answer; the second,
 * `searchWithSQLite`, is off.
 */
export function askLibrary(search: ProductSearch, isAsked: IsAsked): Promise<readonly ProductSearchResult[]> {
  const { useSQLiteSearch } = store.getState().app.devFeatures;
  // The key joins all that can change the answer here, so newly arrived libraries or the other
  // search give a new key for an equal search.
  return keptAnswer([libraryArrivals(), useSQLiteSearch, searchKey(search)].join('|'), () =>
    ask(search, isAsked),
  );
}
