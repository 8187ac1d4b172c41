/*
 * Puts the synchronous libsql driver behind the promise-based `SqlConnection`.
 */
import Database from 'libsql';
import type { SqlConnection, SqlRow } from '@/platform/database/types';

export interface OpenLibrary extends SqlConnection {
  close(): void;
}

/** A product database for reading in Node. */
export function openLibrary(path: string): OpenLibrary {
  const database = new Database(path);
  return {
    // Being async, it turns a driver's throw into a rejection. `changes` is fixed at 0, as this is
    // for reading.
    run: async (sql, values = []) => ({
      rows: database.prepare(sql).all(...values) as SqlRow[],
      changes: 0,
    }),
    close: () => void database.close(),
  };
}
