import type { SqlConnection, SqlValue } from '@/platform/database/types';
import { buildFilterWhereClause, type FilterValue } from './filterCondition';
import type { LibraryFilter } from './library.types';
import { selectRows } from './selectRows';

/** Distinct filter values of the products that meet a condition on `p.id`, by key and value. */
export const selectFilters = (connection: SqlConnection, condition?: string, values: SqlValue[] = []) =>
  selectRows<LibraryFilter>(
    connection,
    `SELECT DISTINCT key AS k, val AS v, key_translated AS kt, val_translated AS vt FROM product_filters
     ${condition ? `WHERE product_id IN (SELECT p.id FROM products p WHERE ${condition})` : ''}
     ORDER BY key, val`,
    values,
  );

/** The filters of the products that pass the selection; all of them without one. */
export function getAvailableFilters(connection: SqlConnection, selected: readonly FilterValue[]) {
  if (selected.length === 0) return selectFilters(connection);
  const values: SqlValue[] = [];
  const condition = buildFilterWhereClause(selected, values);
  return selectFilters(connection, condition, values);
}
