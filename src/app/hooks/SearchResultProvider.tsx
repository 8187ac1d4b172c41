import { createContext, type PropsWithChildren, useContext } from 'react';
import type { Lab } from '@/color-science/Lab';

interface MatchedResult {
  /** The product's Lab in the batch that was searched. */
  matching_lab?: Lab | null;
  match_details?: { input_lab?: Lab | null } | null;
}

const SearchResultContext = createContext<MatchedResult | null>(null);

interface SearchResultProviderProps extends PropsWithChildren {
  /** None for a screen that was not opened from a search. */
  searchResult?: MatchedResult | null;
}

/** Colours below it show the values that the search has compared. */
export const SearchResultProvider = ({ searchResult = null, children }: SearchResultProviderProps) => (
  <SearchResultContext value={searchResult}>{children}</SearchResultContext>
);

export const useSearchResultContext = () => {
  const searchResult = useContext(SearchResultContext);
  return {
    searchResult,
    matchingLab: searchResult?.matching_lab ?? null,
    inputLab: searchResult?.match_details?.input_lab ?? null,
  };
};

export const useSearchResultMatchingLab = () => useSearchResultContext().matchingLab;
export const useSearchResultInputLab = () => useSearchResultContext().inputLab;
