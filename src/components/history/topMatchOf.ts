/*
 * Digs the product's attributes out of a scan's `extra_data` and wraps them in a helper for
 * display.
 */
import { readFilterDescriptors } from '@/color/FilterDescriptor';
import type { Scan } from '@/color/Scan';
import { toRecord } from '@/lib/json';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';

/** The closest product that was found for a scan. */
export function topMatchOf({ colorReading }: Scan): ThemedAttrHelper | undefined {
  // Each level goes through `toRecord` before a field is read from it.
  const { productWithSelectedColor } = toRecord(colorReading.extra_data.top_match);
  const { product_attributes } = toRecord(toRecord(productWithSelectedColor).product);
  const attributes = readFilterDescriptors(product_attributes);
  // No attributes means no helper, so callers need only test for undefined.
  return attributes.length > 0 ? new ThemedAttrHelper({ attributes: () => attributes }) : undefined;
}
