import { useEffect, useEffectEvent, useRef, useState } from 'react';

interface Paged<Item> {
  /** Tells one list from another. Nothing is read while there is none. */
  question?: string;
  /** Of a page. */
  limit: number;
  readPage(skip: number): Promise<readonly Item[]>;
}

/** A list that is read page by page, and begins anew with each question. Nothing until its first page is there. */
export function usePages<Item>({ question, limit, readPage }: Paged<Item>) {
  const [found, setFound] = useState<{ question: string; items: readonly Item[] }>();
  const items = found && found.question === question ? found.items : undefined;
  /** The question whose next page is on its way. */
  const loadingMoreOf = useRef<string>(undefined);

  const readFirstPage = useEffectEvent(() => readPage(0));
  useEffect(() => {
    if (question === undefined) return;
    let isCurrent = true;
    readFirstPage().then(
      (first) => isCurrent && setFound({ question, items: first }),
      () => {}, // The next question asks again.
    );
    return () => {
      isCurrent = false;
    };
  }, [question]);

  async function loadMore(): Promise<void> {
    const skip = items?.length ?? 0;
    const isLastPage = skip === 0 || skip % limit > 0;
    if (isLastPage || loadingMoreOf.current === question) return;
    loadingMoreOf.current = question;
    try {
      const page = await readPage(skip);
      setFound((before) =>
        before?.question === question && before?.items.length === skip
          ? { ...before, items: [...before.items, ...page] }
          : before,
      );
    } catch {
      // The end of the list asks again.
    }
    if (loadingMoreOf.current === question) loadingMoreOf.current = undefined;
  }

  return { items, loadMore };
}
