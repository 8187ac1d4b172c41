/*
 * Sets up a search for each library and hands out that of the open tab. The term goes into one
 * question per library, and the tab then picks whose outcome, retry and filters are returned.
 * Filter changes go to the open search, and product filters of the own tab are also passed to
 * keepFilters, as a clone.
 */
import { useState } from 'react';
import { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import type { FilterSet } from '@/color/FilterSet';
import { ProductFilterSet } from '@/color/ProductFilterSet';
import { useCorvaneSearch } from '@/search/corvane/useCorvaneSearch';
import { keepFilters } from '@/search/filters/keepFilters';
import type { Question } from '@/search/hooks/Question';
import { useOrvikSearch } from '@/search/hooks/useLibrarySearch';
import { useProductSearch } from '@/search/hooks/useProductSearch';

const { default: ownTab, corvane, orvik } = SearchResultTabKeys;

export const libraryTabs = [
  { key: ownTab, title: 'Brantix' },
  { key: corvane, title: 'Corvane®' },
  { key: orvik, title: 'Orvik' },
] as const;

type LibraryTab = (typeof libraryTabs)[number]['key'];

/** The libraries that have standards. Only that of the open tab is searched. */
export function useLibraryTabs(textTerm: string) {
  const [tab, setTab] = useState<LibraryTab>(ownTab);
  const questionIn = (key: LibraryTab): Question => ({ textTerm, limit: 100, isPaused: key !== tab });
  // The three hooks run on each render, because React needs the same hooks in the same order;
  // isPaused holds back the closed tabs.
  const searches = {
    [ownTab]: useProductSearch(questionIn(ownTab)),
    [corvane]: useCorvaneSearch(questionIn(corvane)),
    [orvik]: useOrvikSearch(questionIn(orvik)),
  };
  const { outcome, retry, filterSet, setFilterSet } = searches[tab];

  function updateFilters(changed: FilterSet) {
    setFilterSet(changed);
    if (tab !== ownTab || !(changed instanceof ProductFilterSet)) return;
    keepFilters(changed.clone()).catch(() => {
      // The choice holds until the app ends.
    });
  }
  return { tab, setTab, outcome, retry, filterSet, updateFilters };
}
