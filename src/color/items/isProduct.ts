import { toRecord } from '@/lib/json';
import { Product } from '../Product';
import { ProductWithSelectedColor } from '../ProductWithSelectedColor';
import { isPaletteItem } from './isPaletteItem';

/** Whether a library product is what the item is, wraps or holds. */
export function isProduct(item: unknown): boolean {
  if (item instanceof Product) return true;
  const isWrapper = item instanceof ProductWithSelectedColor || isPaletteItem(item);
  const source = isWrapper ? item.product : toRecord(toRecord(item).productWithSelectedColor).product;
  return source ? isProduct(source) : false;
}
