import type { SqlConnection, SqlValue } from '@/platform/database/types';

/** Rows of a product database. Its columns are fixed by the published databases, so `Row` names them. */
export async function selectRows<Row>(
  connection: SqlConnection,
  sql: string,
  values: readonly SqlValue[] = [],
): Promise<Row[]> {
  const { rows } = await connection.run(sql, values);
  return rows as Row[];
}
