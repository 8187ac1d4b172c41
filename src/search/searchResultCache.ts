import type { ColorWrapper } from '@/color/ColorWrapper';
import type { Product } from '@/color/Product';
import type { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import type { ProductSearchResult } from './ProductSearchResult';
import { onSubscriptionChange } from './subscriptionId';

// Routes to product pages hold uuids only. What they stand for lies here: the products of the list that was left last,
// and those that were opened from its product pages.
let opened = new Map<string, ProductSearchResult>();
let sample: ColorWrapper | null = null;

const uuidOf = ({ productWithSelectedColor }: ProductSearchResult) => productWithSelectedColor.product.uuid;

/** Lets product pages find the results of a list, and the colour that they were compared with. */
export function setSearchResults(
  results: readonly ProductSearchResult[],
  sampleWrapper: ColorWrapper | null = null,
): void {
  opened = new Map(results.map((result) => [uuidOf(result), result]));
  sample = sampleWrapper;
}

export const getSearchResult = (uuid: string): ProductSearchResult | null => opened.get(uuid) ?? null;

/** The colour that the results were compared with. */
export const getSampleWrapper = (): ColorWrapper | null => sample;

/** Lets a product page find a product that was not compared with the sample. */
export function storeProductForNavigation(wrapper: ProductWithSelectedColor<Product>): void {
  const { uuid } = wrapper.product;
  if (uuid && !opened.has(uuid)) opened.set(uuid, { productWithSelectedColor: wrapper });
}

onSubscriptionChange(() => setSearchResults([]));
