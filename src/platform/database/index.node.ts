import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { isArrayBuffer } from 'node:util/types';
import Libsql from 'libsql';
import { queuedDatabase } from './queuedDatabase';
import { shareDatabases } from './shareDatabases';
import type { SqlRow, SqlValue } from './types';

/** The package gives bytes as a bare buffer. */
function toRows(found: unknown[]): SqlRow[] {
  const rows = found as Record<string, SqlValue | ArrayBuffer>[];
  for (const row of rows) {
    for (const [name, value] of Object.entries(row)) {
      if (isArrayBuffer(value)) row[name] = new Uint8Array(value);
    }
  }
  return rows as SqlRow[];
}

export const database = shareDatabases(async (path) => {
  mkdirSync(dirname(path), { recursive: true });
  const file = new Libsql(path);
  file.pragma('foreign_keys = OFF');
  const connection = {
    // The values go in one list: the package takes a single null or byte array for a record of named values.
    async run(sql: string, values: readonly SqlValue[] = []) {
      const statement = file.prepare(sql);
      if (statement.reader) return { rows: toRows(statement.all([...values])), changes: 0 };
      return { rows: [], changes: statement.run([...values]).changes };
    },
  };
  return queuedDatabase({
    ...connection,
    runTask: (task, args) => task.run(connection, args),
    close: async () => void file.close(),
  });
});
