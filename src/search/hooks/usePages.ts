import { useRef, useState } from 'react';
import { resultsOf } from '../SearchOutcome';
import { type IsAsked, useOutcome } from './useOutcome';

interface Paged<Item> {
  /** Tells one list from another. Nothing is read while there is none. */
  question?: string;
  /** How many items make a page. A shorter one is the last. */
  limit: number;
  readPage(skip: number, isAsked: IsAsked): Promise<readonly Item[]>;
}

type Pages<Item> = readonly (readonly Item[])[];

/** A list that is read page by page, and begins anew with each question. */
export function usePages<Item>({ question, limit, readPage }: Paged<Item>) {
  const { outcome: first, retry } = useOutcome(question, (isAsked) => readPage(0, isAsked));
  const firstPage = resultsOf(first);
  const [more, setMore] = useState<{ firstPage: readonly Item[]; pages: Pages<Item> }>();
  const pages: Pages<Item> = firstPage
    ? [firstPage, ...(more?.firstPage === firstPage ? more.pages : [])]
    : [];
  /** The list whose next page is on its way. */
  const loadingMoreOf = useRef<readonly Item[]>(undefined);

  async function loadMore(): Promise<void> {
    const isLastPage = (pages.at(-1)?.length ?? 0) < limit;
    if (!firstPage || isLastPage || loadingMoreOf.current === firstPage) return;
    loadingMoreOf.current = firstPage;
    try {
      const page = await readPage(pages.length * limit, () => loadingMoreOf.current === firstPage);
      // Another list may have read further meanwhile.
      if (loadingMoreOf.current === firstPage) setMore({ firstPage, pages: [...pages.slice(1), page] });
    } catch {
      // The end of the list asks again.
    }
    if (loadingMoreOf.current === firstPage) loadingMoreOf.current = undefined;
  }

  const outcome = firstPage ? { state: 'found' as const, results: pages.flat() } : first;
  return { outcome, loadMore, retry };
}
