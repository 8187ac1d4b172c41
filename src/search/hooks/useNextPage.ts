/*
 * Reads the next page of a list that is paged by moving skip in a shared request object. A ref
 * remembers the round and list length of the last request, which tells a repeated call from a new
 * page. Answers and failures of an older round are dropped.
 */
import { useRef } from 'react';
import type { ProductSearchResult } from '../ProductSearchResult';
import type { SearchRound, SearchRounds } from '../SearchRounds';
import { appendSearchResults, extractResultIds } from '../searchResultCache';

interface PagedRequest {
  skip: number;
  limit: number;
}

export interface PagedTab<Request extends PagedRequest> {
  searchResults?: string[] | null;
  productSearch?: Request | null;
  setSearchResults(ids: string[]): void;
  rounds: SearchRounds;
}

/** Gives what a list calls at its end. Each page is asked for once, and again only after a failure. */
export function useNextPage<Request extends PagedRequest>(
  { searchResults, productSearch, setSearchResults, rounds }: PagedTab<Request>,
  fetchPage: (request: Request) => Promise<readonly ProductSearchResult[]>,
) {
  const lastPage = useRef<{ round: SearchRound; length: number }>(undefined);

  return async (): Promise<void> => {
    // A list shorter than one page has no more to give: with a limit of 20, 19 results end here.
    // Math.max stops an empty list even when the limit is 0.
    if (!productSearch || !searchResults || searchResults.length < Math.max(1, productSearch.limit)) return;
    const round = rounds.current;
    const previousPage = lastPage.current;
    if (previousPage?.round === round && previousPage.length === searchResults.length) return;
    // Set before the first await, so a second call meanwhile returns above. An empty page leaves
    // the length as it was, which ends the list too.
    lastPage.current = { round, length: searchResults.length };
    productSearch.skip += productSearch.limit;
    try {
      const results = await fetchPage(productSearch);
      if (!round.isNewest()) return;
      appendSearchResults(results);
      setSearchResults([...searchResults, ...extractResultIds(results)]);
    } catch {
      // A new search has begun its own count already.
      if (!round.isNewest()) return;
      productSearch.skip -= productSearch.limit;
      lastPage.current = previousPage;
    }
  };
}
