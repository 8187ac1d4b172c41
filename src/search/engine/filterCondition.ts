import { groupBy } from '@/lib/groupBy';
import type { SqlConnection, SqlValue } from '@/platform/database/types';
import { selectRows } from './selectRows';

export interface FilterValue {
  k: string;
  v: string;
}

/** Values of one filter key; a product passes with any of them. */
export type FilterGroup = string[];

const hashOf = ({ k, v }: FilterValue) => `${k.trim()}$$${v.trim()}$$f`;

/** `column` holds the id of a product; a product must pass every group. */
export function groupCondition(column: string, groups: FilterGroup[], params: SqlValue[]): string {
  if (groups.length === 0) return '1=1';
  return groups
    .map((hashes) => {
      params.push(...hashes);
      const marks = hashes.map(() => '?').join(', ');
      return `${column} IN (SELECT product_id FROM product_filters WHERE kv_hash IN (${marks}))`;
    })
    .join(' AND ');
}

function groupFilters(
  filters: readonly FilterValue[],
  keyOf: (filter: FilterValue) => string,
): FilterGroup[] {
  return [...groupBy(filters, keyOf).values()].map((group) => group.map(hashOf));
}

/** Groups of the filters as they are written: "Brand" and "brand" are two keys that must both hold. */
export const filterGroupsAsWritten = (filters: readonly FilterValue[]) => groupFilters(filters, ({ k }) => k);

/** The condition on `p.id` for filters as they are written; appends its values to `params`. */
export const buildFilterWhereClause = (filters: readonly FilterValue[], params: SqlValue[]): string =>
  groupCondition('p.id', filterGroupsAsWritten(filters), params);

/** `hashes`: every key and value of the library once. Steps through the index instead of reading all rows. */
const distinctHashes = `
  WITH RECURSIVE steps(hash) AS (
    SELECT min(kv_hash) FROM product_filters
    UNION ALL
    SELECT (SELECT min(kv_hash) FROM product_filters WHERE kv_hash > hash) FROM steps WHERE hash IS NOT NULL
  ),
  hashes AS (SELECT hash FROM steps WHERE hash IS NOT NULL)`;

/**
 * Groups in the library's own spellings: "Brand" and "brand" are one key. A value that the library lacks
 * gives nothing to its group, and an empty group lets no product pass.
 */
export async function findFilterGroups(
  connection: SqlConnection,
  filters: readonly FilterValue[],
): Promise<FilterGroup[]> {
  if (filters.length === 0) return [];
  const rows = await selectRows<{ hash: string }>(connection, `${distinctHashes} SELECT hash FROM hashes`);
  const spellings = groupBy(
    rows.map(({ hash }) => hash),
    (hash) => hash.toLowerCase(),
  );
  return groupFilters(filters, ({ k }) => k.trim().toLowerCase()).map((hashes) =>
    [...new Set(hashes.map((hash) => hash.toLowerCase()))].flatMap((hash) => spellings.get(hash) ?? []),
  );
}
