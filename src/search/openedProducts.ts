import type { ColorWrapper } from '@/color/ColorWrapper';
import type { ProductSearchResult } from './ProductSearchResult';
import { onSubscriptionChange } from './packages/subscriptionId';

// Routes to product pages hold uuids only. What they stand for lies here: the products of the list that was left last.
let opened = new Map<string, ProductSearchResult>();
let sample: ColorWrapper | null = null;

const uuidOf = ({ productWithSelectedColor }: ProductSearchResult) => productWithSelectedColor.product.uuid;

/** Keeps the list that a product page is opened from, and the colour that its products were compared with. */
export function keepOpenedList(
  results: readonly ProductSearchResult[],
  comparedWith: ColorWrapper | null = null,
): void {
  opened = new Map(results.map((result) => [uuidOf(result), result]));
  sample = comparedWith;
}

export const findOpenedProduct = (uuid: string): ProductSearchResult | null => opened.get(uuid) ?? null;

/** The colour that the products of the list were compared with. */
export const sampleOfOpenedList = (): ColorWrapper | null => sample;

onSubscriptionChange(() => keepOpenedList([]));
