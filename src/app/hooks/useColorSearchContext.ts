/*
 * Defines the context through which views read and change the colour search, and the hook that
 * guards access to it.
 */
import { createContext, useContext } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { SearchResultTabKeys } from '../state/SearchResultTabKeys';

export interface ColorSearch {
  /** The colour being matched. */
  searchWrapper: ColorWrapper | null;
  activeSearchTab: SearchResultTabKeys;
  textTerm: string | null;
  setSearchWrapper(wrapper: ColorWrapper | null): void;
  setActiveSearchTab(tabKey: SearchResultTabKeys): void;
  setTextTerm(term: string | null): void;
  clearSearch(): void;
}

/**
 * Null marks a missing provider, so the hook can throw at once instead of handing views an empty
 * search.
 */
export const ColorSearchContext = createContext<ColorSearch | null>(null);

export const useColorSearchContext = (): ColorSearch => {
  const search = useContext(ColorSearchContext);
  if (!search) {
    throw new Error(
      'useColorSearchContext must be used within a ColorSearchProvider (should be at app level)',
    );
  }
  return search;
};
