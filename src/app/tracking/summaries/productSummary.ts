/*
 * Describes a product by its name, code, vendor, first colour and display lines, each key led by
 * the prefix: with "hit1" the name becomes hit1productName.
 */
import type { ColorContainer } from '@/color/ColorWrapper';
import { ProductAttributeHelper } from '@/color/ProductAttributeHelper';
import type { Properties } from '../analyticsEvent';

/** Saved colours are described like products. `prefix` tells apart several products of one event. */
export function productSummary(product: ColorContainer | null | undefined, prefix = ''): Properties {
  // No product gives no keys, while a product without a code has an empty one.
  if (!product) return {};
  const attributes = new ProductAttributeHelper(product);
  // Only the first colour is described; without one, the hex key is left out.
  const [color] = product.colors();
  const lines = attributes
    .displayStrings()
    .map((line, index) => [`${prefix}productDisplayString${index}`, line] as const);
  return {
    [`${prefix}productName`]: attributes.name() ?? '',
    [`${prefix}productCode`]: attributes.code() ?? '',
    [`${prefix}productVendor`]: attributes.vendor() ?? '',
    ...(color && { [`${prefix}productHexColor`]: color.labColor('D65', 'TEN_DEGREE').hex() }),
    ...Object.fromEntries(lines),
  };
}
