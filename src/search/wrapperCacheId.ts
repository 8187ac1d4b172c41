/*
 * Uses the first identity that a product offers: its uuid, else its scan, else its Lab values, as
 * in `lab:50,1,2`. Without the first two, equal colours share an id.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isRecord, toRecord, toText } from '@/lib/json';

/** Tells apart what search wrappers show, for keys of caches. */
export function wrapperCacheId(wrapper?: ColorWrapper | null): string {
  const product = wrapper?.product;
  if (!product) return '';
  if (product.uuid) return product.uuid;
  const { extra_data, adjusted_lab } = toRecord(product);
  const scanId = toText(toRecord(extra_data).scan_uuid);
  if (scanId) return `scan:${scanId}`;
  if (!isRecord(adjusted_lab)) return '';
  const { L, a, b } = adjusted_lab;
  return `lab:${[L, a, b].join()}`;
}
