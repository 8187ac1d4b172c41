import { containing, holdsText } from '@/platform/database/textSearch';
import type { Statement } from '../codec/statements';

const sortExpressions = {
  created_at: 'DATETIME(created_at)',
  updated_at: 'DATETIME(updated_at)',
  vendor_order: 'CAST(vendor_order AS INTEGER)',
  name: 'lower(name)',
  code: 'lower(code)',
};

export type ProductSortKey = keyof typeof sortExpressions;

/** Which products of a library, and in which order. */
export interface ProductQuery {
  productGroupID: string;
  sortKey?: ProductSortKey;
  /** "ascending" or "ASC"; anything else means the other way round. */
  dir?: string;
  /** Only products without a colour. */
  skipWithColors?: boolean;
  /** Each of its words occurs in the name or the code. The search field ends it with a "*". */
  searchString?: string;
}

const wordsOf = (search: string): string[] => (search === '' ? [] : search.replace('*', '').split(' '));

/** Finds the ids alone. It gets by with the index, however large the products are. */
export function findIdsStatement(query: ProductQuery): Statement {
  const { productGroupID, sortKey = 'created_at', dir = 'ASC', skipWithColors, searchString = '' } = query;
  const patterns = wordsOf(searchString).map(containing);
  const conditions = [
    'product_group_id = ?',
    ...(skipWithColors ? ['composition_detail_count = 0'] : []),
    ...patterns.map(() => `(${holdsText('lower(name)')} OR ${holdsText('code')})`),
  ];
  const direction = dir.toLowerCase().startsWith('asc') ? 'ASC' : 'DESC';
  return [
    `SELECT dbid FROM Products WHERE ${conditions.join(' AND ')}
      ORDER BY ${sortExpressions[sortKey]} ${direction}, rowid`,
    [productGroupID, ...patterns.flatMap((pattern) => [pattern, pattern])],
  ];
}
