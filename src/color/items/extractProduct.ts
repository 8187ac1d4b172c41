/*
 * Finds the product or other colour source behind an item, and from it the identifier. Real
 * instances are recognised first, then plain records by the fields they carry.
 */
import { isRecord, toRecord } from '@/lib/json';
import { Product } from '../Product';
import type { AttributeProvider } from '../ProductAttributeHelper';
import { ProductWithSelectedColor } from '../ProductWithSelectedColor';
import { isPaletteItem } from './isPaletteItem';

/** What a colour item holds as its product: a `Product`, but a wrapper may hold any other colour source. */
export interface ProductSource extends AttributeProvider {
  readonly uuid?: string;
  readonly _id?: string;
}

const isSource = (value: unknown): value is ProductSource => isRecord(value);

const hasProductAttributes = (value: unknown): value is ProductSource =>
  isRecord(value) && !!value.product_attributes;

export function extractProduct(item: unknown): ProductSource | null {
  if (item instanceof Product) return item;
  if (item instanceof ProductWithSelectedColor) return item.product;

  const { product, productWithSelectedColor } = toRecord(item);
  // Must come before the wrapper check: a palette item can be its own wrapper, and that branch
  // would return a saved scan as a product because it does not ask for product_attributes.
  if (isPaletteItem(item)) return hasProductAttributes(product) ? product : null;
  if (productWithSelectedColor) {
    const { product: source } = toRecord(productWithSelectedColor);
    return isSource(source) ? source : null;
  }
  return hasProductAttributes(product) ? product : null;
}

export function extractUUID(item: unknown): string | undefined {
  const product = extractProduct(item);
  // An empty uuid also falls through to _id.
  return product?.uuid || product?._id;
}
