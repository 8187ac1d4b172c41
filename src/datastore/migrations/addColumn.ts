import type { SqlConnection } from '@/platform/database.types';

export async function hasColumn(connection: SqlConnection, table: string, column: string): Promise<boolean> {
  const found = await connection.run('SELECT 1 FROM pragma_table_info(?) WHERE name = ? COLLATE NOCASE', [
    table,
    column,
  ]);
  return found.rows.length > 0;
}

/** `definition` is the name of the column and its type. A column that is there already stays as it is. */
export async function addColumn(
  transaction: SqlConnection,
  table: string,
  definition: string,
): Promise<void> {
  if (await hasColumn(transaction, table, definition.split(' ', 1)[0])) return;
  await transaction.run(`ALTER TABLE ${table} ADD COLUMN ${definition}`);
}
