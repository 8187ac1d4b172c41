/*
 * Finds the titles above the two swatches: the name of a library product, or else the text given
 * for that side.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isProduct } from '@/color/items/isProduct';
import { ProductAttributeHelper } from '@/color/ProductAttributeHelper';

/**
 * The || also passes over an empty name.
 */
const titleOf = (wrapper: ColorWrapper | undefined, otherwise: string): string =>
  (isProduct(wrapper) && new ProductAttributeHelper(wrapper?.product).name()) || otherwise;

/** Only library products are known by name. */
export const sideTitles = (
  standard: ColorWrapper | undefined,
  sample: ColorWrapper | undefined,
  [first, second]: readonly [string, string],
): [string, string] => [titleOf(standard, first), titleOf(sample, second)];
