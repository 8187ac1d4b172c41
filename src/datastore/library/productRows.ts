import { toList, toNumber, toRecord, toText } from '@/lib/json';
import type { SqlRow, SqlValue } from '@/platform/database/types';

/** A product of the library manager, or a document as the service sends it. */
interface StorableProduct {
  dbid?: unknown;
  created_at?: unknown;
  updated_at?: unknown;
  sorts?: unknown;
  composition_details?: unknown;
}

const numberOrText = (value: unknown): SqlValue => toNumber(value) || toText(value) || 0;

/** What lists are sorted, searched and filtered by gets columns of its own. */
export function toProductRow(product: StorableProduct, groupId: string, isSynced: boolean): SqlRow {
  const sorts = toRecord(product.sorts);
  return {
    dbid: toText(product.dbid) ?? null,
    created_at: toText(product.created_at) ?? null,
    updated_at: toText(product.updated_at) ?? null,
    is_synced: Number(isSynced),
    json: JSON.stringify(product),
    brightness: toNumber(sorts.brightness) ?? 0,
    code: toText(sorts.code) ?? '',
    hue: toNumber(sorts.hue) ?? 0,
    name: toText(sorts.name) ?? '',
    saturation: toNumber(sorts.saturation) ?? 0,
    vendor_order: numberOrText(sorts.vendor_order),
    composition_detail_count: toList(product.composition_details).length,
    product_group_id: groupId,
  };
}
