/*
 * Finds the product code and the vendor among a product's attributes and joins them into the
 * identifier by which items are looked up. All paths end in firstValue, whether they start from
 * attributes, a product or an item. A missing product counts as one without attributes, so both
 * parts are null.
 */
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { generateProductCodeIdentifier } from '@/color/items/generateProductCodeIdentifier';
import type { Product } from '@/color/Product';
import type { PaletteItem } from './records/PaletteItem';

interface ProductCode {
  code: string | null;
  vendor: string | null;
}

/** Saved products come back with their translated keys, such as "Code". */
function firstValue(attributes: readonly FilterDescriptor[], ...keys: string[]): string | null {
  // The first match decides, even if it has no value: a brand after an empty vendor is not
  // consulted. Only the attribute's keys are lowered, so callers pass theirs in lower case.
  const attribute = attributes.find(({ k, kt }) =>
    [k, kt].some((key) => key && keys.includes(key.toLowerCase())),
  );
  return attribute?.vt || attribute?.v || null;
}

export const extractProductCodeFromAttributes = (attributes: readonly FilterDescriptor[]): ProductCode => ({
  code: firstValue(attributes, 'code'),
  vendor: firstValue(attributes, 'vendor', 'brand'),
});

export const extractProductCodeFromProduct = (product?: Product | null): ProductCode =>
  extractProductCodeFromAttributes(product?.attributes() ?? []);

export function productCodeIdentifierFromAttributes(attributes: readonly FilterDescriptor[]): string | null {
  const { code, vendor } = extractProductCodeFromAttributes(attributes);
  return generateProductCodeIdentifier(code, vendor);
}

export const productCodeIdentifierFromProduct = (product?: Product | null): string | null =>
  productCodeIdentifierFromAttributes(product?.attributes() ?? []);

/** What the column `product_code` holds of an item. */
export const productCodeIdentifierForLookup = ({ _product }: PaletteItem): string | null =>
  productCodeIdentifierFromProduct(_product);
