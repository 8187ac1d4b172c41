import { type JsonRecord, toList, toNumber, toRecord, toText } from '@/lib/json';

/** A product library, with whatever else the service says of it. */
export interface ProductGroup extends JsonRecord {
  dbid: string;
  name: string;
  vendor?: string;
  category?: string;
  product_count: number;
  created_at?: string;
  updated_at?: string;
  deleted_product_ids: string[];
  /** The members. */
  permissions: { email?: string }[];
}

/** Nothing for what is no library, such as an empty answer. */
export function readProductGroup(json: unknown): ProductGroup | undefined {
  const source = toRecord(json);
  const dbid = toText(source.dbid);
  if (!dbid) return undefined;
  return {
    ...source,
    dbid,
    name: toText(source.name) ?? '',
    vendor: toText(source.vendor),
    category: toText(source.category),
    product_count: toNumber(source.product_count) ?? 0,
    created_at: toText(source.created_at),
    updated_at: toText(source.updated_at),
    deleted_product_ids: toList(source.deleted_product_ids).flatMap((id) => toText(id) ?? []),
    permissions: toList(source.permissions).map((permission) => {
      const member = toRecord(permission);
      return { ...member, email: toText(member.email) };
    }),
  };
}
