import { extractProduct } from '@/color/items/extractProduct';
import { getScan } from '@/color/items/getScan';
import { isScan } from '@/color/items/isScan';
import { themeManager } from '@/theme/themeManager';
import { productCodeIdentifierFromAttributes } from './productCodes';

/** By what a folder knows a colour again. */
export interface SavedIdentity {
  by: 'scan' | 'code' | 'product';
  id: string;
}

/** Pictures, bare colours and scans that were never kept have none: they never count as saved. */
export function savedIdentityOf(item: unknown): SavedIdentity | undefined {
  if (isScan(item)) return identity('scan', getScan(item)?.extra_data.scan_uuid);
  const product = extractProduct(item);
  return themeManager.isPelmont
    ? identity('code', product && productCodeIdentifierFromAttributes(product.attributes?.() ?? []))
    : identity('product', product?.uuid);
}

const identity = (by: SavedIdentity['by'], id?: string | null) => (id ? { by, id } : undefined);
