/*
 * Reads one page of products from a library, either all of them or those that hold the typed
 * words. Both ways end in selectPage, which joins the text condition, the inspiration flag and the
 * filter groups, then sorts and cuts the result. Text goes to the full-text table if its words are
 * plain and the table exists; otherwise, or if that query fails, product_attributes is searched.
 */
import { containing, holdsText } from '@/platform/database/textSearch';
import type { SqlConnection, SqlValue } from '@/platform/database/types';
import { type FilterGroup, groupCondition } from './filterCondition';
import type { ProductRow } from './library.types';
import { hasTable } from './productRows';
import type { SortEntry } from './searchRequest.types';
import { selectRows } from './selectRows';

export interface BrowseOptions {
  filterGroups: FilterGroup[];
  sortDescriptors: readonly SortEntry[];
  searchType: string;
  limit: number;
  offset: number;
}

/**
 * Column names can't be bound as parameters, so sort names are looked up here; an unknown one
 * sorts by vendor_order and its text never reaches the SQL.
 */
const sortColumns = new Map([
  ['Vendor Order', 'vendor_order'],
  ['Name', 'name'],
  ['Code', 'code'],
  ['Saturation', 'saturation'],
  ['Brightness', 'brightness'],
  ['Hue', 'hue'],
]);

export function buildOrderByClause(sortDescriptors: readonly SortEntry[]): string {
  if (sortDescriptors.length === 0) return 'ORDER BY vendor_order ASC, code ASC';
  const entries = sortDescriptors.map(
    ({ sortKey, ascending }) => `${sortColumns.get(sortKey) ?? 'vendor_order'} ${ascending ? 'ASC' : 'DESC'}`,
  );
  return `ORDER BY ${entries.join(', ')}`;
}

export const inspirationFlag = (searchType: string) => (searchType === 'inspirations' ? 1 : 0);

function selectPage(
  connection: SqlConnection,
  options: BrowseOptions,
  textCondition?: { sql: string; values: string[] },
): Promise<ProductRow[]> {
  // Values must follow the order of the question marks: text, flag, filter hashes, limit, offset.
  // groupCondition appends its hashes to this array, so it may be spread only after the conditions
  // are built.
  const values: SqlValue[] = [...(textCondition?.values ?? []), inspirationFlag(options.searchType)];
  const conditions = [
    ...(textCondition ? [textCondition.sql] : []),
    'p.is_inspiration = ?',
    groupCondition('p.id', options.filterGroups, values),
  ];
  // The closing p.id settles ties, so that pages cut by offset neither repeat nor skip products
  // with equal sort values.
  return selectRows<ProductRow>(
    connection,
    `SELECT p.* FROM products p WHERE ${conditions.join(' AND ')}
     ${buildOrderByClause(options.sortDescriptors)}, p.id LIMIT ? OFFSET ?`,
    [...values, options.limit, options.offset],
  );
}

export const searchAllProducts = (connection: SqlConnection, options: BrowseOptions) =>
  selectPage(connection, options);

/**
 * A failed check counts as no table, and the search goes on without it.
 */
export const hasFtsTable = (connection: SqlConnection): Promise<boolean> =>
  hasTable(connection, 'product_attributes_fts').catch(() => false);

/** The full-text table takes "é" and "É" for two letters, and the apostrophe of some names for a letter. */
const isPlain = (text: string) => !/[^ -~]|'/.test(text);

/** Finds the products of which one attribute has all the words. */
export async function searchByText(
  connection: SqlConnection,
  text: string,
  options: BrowseOptions,
): Promise<ProductRow[]> {
  // Quotes separate words as spaces do, and typed asterisks go because each word gets its own
  // below: red "matt* is matched as red* matt*.
  const words = text
    .replaceAll('*', '')
    .split(/[\s"]+/)
    .filter(Boolean);
  if (words.length === 0) return selectPage(connection, options);

  if (words.every(isPlain) && (await hasFtsTable(connection))) {
    try {
      // The await keeps a failing query inside the try; a bare return would hand the rejection to
      // the caller.
      return await selectPage(connection, options, {
        sql: 'p.id IN (SELECT product_id FROM product_attributes_fts WHERE product_attributes_fts MATCH ?)',
        values: [words.map((word) => `${word}*`).join(' ')],
      });
    } catch {
      // Typed text can be no valid expression, as "red (matt"; browsers list the table but can't search it.
    }
  }
  // One condition per word, each with one value, so both lists must come from the same words in
  // the same order.
  const hasAllWords = words.map(() => holdsText('val_translated')).join(' AND ');
  return selectPage(connection, options, {
    sql: `p.id IN (SELECT product_id FROM product_attributes WHERE ${hasAllWords})`,
    values: words.map(containing),
  });
}
