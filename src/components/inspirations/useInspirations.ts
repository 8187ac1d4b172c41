import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { usePages } from '@/search/hooks/usePages';
import { findInspirations } from './findInspirations';

interface Wanted {
  wrapper?: ColorWrapper | null;
  /** Nothing is looked for before they are known. */
  filters?: FilterDescriptor[];
  /** How many make a page. */
  limit: number;
}

/** Pictures that fit a color and the filters, page by page. */
export function useInspirations({ wrapper, filters, limit }: Wanted) {
  const question =
    filters &&
    JSON.stringify([wrapper?.selectedColor()?.labColor().hex(), ...filters.map(({ k, v }) => [k, v])]);
  return usePages({
    question,
    limit,
    readPage: (skip) => findInspirations({ wrapper, filters, skip, limit }),
  });
}
