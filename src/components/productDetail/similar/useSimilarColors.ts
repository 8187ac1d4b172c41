/*
 * Finds the products closest to a color and keeps the results for each question.
 * useSimilarColorSearch makes a key of the color, the conditions and the filters, and
 * useKeptAnswer runs findSimilarColors only when nothing is kept under that key.
 */
import { useFilterSet } from '@/app/hooks/storeHooks';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import { useSearchConditions } from '@/search/hooks/useSearchConditions';
import { type FoundProduct, findProducts, searchInActivePackage, searchInBookOf } from './findProducts';
import { keepAnswers, useKeptAnswer } from './useKeptAnswer';
import { type SearchConditions, useQuestionKey } from './useQuestionKey';

const maxCount = 6;
/**
 * Holds the final number of places while the search runs. All callers share this one array, so it
 * must not be changed in place.
 */
const unanswered: (FoundProduct | null)[] = Array(maxCount).fill(null);
const kept = keepAnswers<(FoundProduct | null)[]>();

async function findSimilarColors(
  source: ColorWrapper,
  { illuminant, observer, targetBatch, deltaEType }: SearchConditions,
  selectedFilters?: FilterDescriptor[],
): Promise<FoundProduct[]> {
  const search = isCorvaneProduct(source)
    ? searchInBookOf(source)
    : Object.assign(await searchInActivePackage(selectedFilters), {
        targetIlluminant: illuminant,
        targetObserver: observer,
        batchRestriction: targetBatch,
      });
  search.color_search_opts.delta_e = deltaEType;
  search.color_term = source.selectedColor()?.toColorSearchTerm();
  const found = await findProducts(search);
  // The color's own product is dropped when it leads the results: of 8 found, the second to the
  // seventh remain.
  const isItself = found.length > 0 && found[0].product.uuid === source.product?.uuid;
  return found.slice(isItself ? 1 : 0).slice(0, maxCount);
}

/** The products closest to a color; null for each that is still looked for. */
export function useSimilarColorSearch(source: ColorWrapper) {
  const conditions = useSearchConditions();
  const selectedFilters = useFilterSet()?.selectedFilters;
  const key = useQuestionKey({ source, conditions, selectedFilters });
  // Without a selected color the key is null, so nothing is asked and the nulls stay.
  return useKeptAnswer({
    key: source.selectedColor() ? key : null,
    kept,
    unanswered,
    ask: () => findSimilarColors(source, conditions, selectedFilters),
  });
}
