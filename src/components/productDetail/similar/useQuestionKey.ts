import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import type { useSearchConditions } from '@/search/hooks/useSearchConditions';
import { useSubscriptionId } from '@/search/packages/subscriptionId';
import { wrapperCacheId } from '@/search/wrapperCacheId';
import { findAttribute } from './findProducts';

export type SearchConditions = ReturnType<typeof useSearchConditions>;

interface AskedColor {
  source: ColorWrapper;
  conditions: SearchConditions;
  selectedFilters?: readonly FilterDescriptor[];
}

/** A key that stays as it is while a search around the color would find the same. */
export function useQuestionKey({ source, conditions, selectedFilters = [] }: AskedColor): string {
  const subscriptionId = useSubscriptionId();
  const { illuminant, observer, deltaEType, targetBatch } = conditions;
  const collection = findAttribute(source, 'collection');
  return [
    `${subscriptionId ?? 'none'}:${wrapperCacheId(source)}`,
    // A product can have several colors, and a saved color no product.
    source.selectedColor()?.labColor().hex(),
    isCorvaneProduct(source),
    collection ? `${collection.k}-${collection.v}` : 'nobook',
    JSON.stringify(selectedFilters.map(({ k, v }) => ({ k, v }))),
    illuminant,
    observer,
    deltaEType,
    targetBatch,
  ].join('-');
}
