import type { SqlConnection, SqlRow, SqlValue } from '@/platform/database/types';

/** Leaves out what can't be read. */
export function readRows<Item>(rows: readonly SqlRow[], toItem: (row: SqlRow) => Item): Item[] {
  return rows.flatMap((row) => {
    try {
      return [toItem(row)];
    } catch {
      return []; // One damaged record must not hide the others.
    }
  });
}

/** The records that a query finds, each once. Nothing without a database or when the query fails. */
export async function fetchWithQuery<Item extends { uuid: string }>(
  db: SqlConnection | null,
  toItem: (row: SqlRow) => Item,
  sql: string,
  values?: readonly SqlValue[],
): Promise<Item[]> {
  const found = await db?.run(sql, values).catch(() => undefined);
  const firstOf = new Map<string, Item>();
  for (const item of readRows(found?.rows ?? [], toItem)) {
    if (!firstOf.has(item.uuid)) firstOf.set(item.uuid, item);
  }
  return [...firstOf.values()];
}
