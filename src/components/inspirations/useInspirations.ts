import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { findInspirations, type Inspiration } from './findInspirations';

interface Wanted {
  wrapper?: ColorWrapper | null;
  /** Nothing is looked for before they are known. */
  filters?: FilterDescriptor[];
  /** Of a page. */
  limit: number;
}

/** Pictures that fit a color and the filters, page by page. Nothing until the first page is there. */
export function useInspirations({ wrapper, filters, limit }: Wanted) {
  const question =
    filters &&
    JSON.stringify([wrapper?.selectedColor()?.labColor().hex(), ...filters.map(({ k, v }) => [k, v])]);
  const [found, setFound] = useState<{ question: string; inspirations: Inspiration[] }>();
  const inspirations = found && found.question === question ? found.inspirations : undefined;
  /** The question whose next page is on its way. */
  const loadingMoreOf = useRef<string>(undefined);

  const readPage = useEffectEvent((skip: number) => findInspirations({ wrapper, filters, skip, limit }));
  useEffect(() => {
    if (question === undefined) return;
    let isCurrent = true;
    readPage(0).then(
      (first) => isCurrent && setFound({ question, inspirations: first }),
      () => {}, // The next color or filter asks again.
    );
    return () => {
      isCurrent = false;
    };
  }, [question]);

  async function loadMore(): Promise<void> {
    const skip = inspirations?.length ?? 0;
    const isLastPage = skip === 0 || skip % limit > 0;
    if (isLastPage || loadingMoreOf.current === question) return;
    loadingMoreOf.current = question;
    try {
      const page = await findInspirations({ wrapper, filters, skip, limit });
      setFound((before) =>
        before?.question === question && before?.inspirations.length === skip
          ? { ...before, inspirations: [...before.inspirations, ...page] }
          : before,
      );
    } catch {
      // The end of the list asks again.
    }
    if (loadingMoreOf.current === question) loadingMoreOf.current = undefined;
  }

  return { inspirations, loadMore };
}
