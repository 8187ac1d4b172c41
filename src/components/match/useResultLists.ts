import { useState } from 'react';
import { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';

/** Uuids of the products that a tab shows; null until it has searched. */
export type ResultIds = string[] | null;

type ResultLists = Partial<Record<SearchResultTabKeys, ResultIds>>;

const searchingTabs = [
  SearchResultTabKeys.default,
  SearchResultTabKeys.corvane,
  SearchResultTabKeys.ral,
  SearchResultTabKeys.orvik,
];

/** The result lists of all tabs. The Measure tab has none of its own. */
export function useResultLists() {
  const [lists, setLists] = useState<ResultLists>({});
  const setAll = (ids: ResultIds) =>
    setLists(Object.fromEntries(searchingTabs.map((tab) => [tab, ids])) as ResultLists);
  return {
    idsOf: (tab: SearchResultTabKeys): ResultIds =>
      lists[tab === SearchResultTabKeys.scan ? SearchResultTabKeys.default : tab] ?? null,
    setterFor: (tab: SearchResultTabKeys) => (ids: ResultIds) =>
      setLists((current) => ({ ...current, [tab]: ids })),
    /** Lists that are empty wait for their search. */
    empty: () => setAll([]),
    forget: () => setAll(null),
  };
}
