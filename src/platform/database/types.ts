export type SqlValue = string | number | null | Uint8Array;
export type SqlRow = Record<string, SqlValue>;

export interface SqlResult {
  rows: SqlRow[];
  /** How many rows the statement inserted, changed or deleted. Means nothing after one that only reads. */
  changes: number;
}

/** What runs statements: an open database, or a running transaction of it. */
export interface SqlConnection {
  run(sql: string, values?: readonly SqlValue[]): Promise<SqlResult>;
}

/**
 * Work on many rows of which the caller needs few. In the browser it runs in the database's worker, which
 * finds it by its name; elsewhere it runs in place. Arguments and answer must be plain data.
 */
export interface DatabaseTask<Args, Answer> {
  name: string;
  run(connection: SqlConnection, args: Args): Promise<Answer>;
}

export interface Database extends SqlConnection {
  /**
   * Commits when `work` succeeds, else rolls back. Statements from outside wait for its end, so `work` must use
   * the connection that it gets: a statement through the database itself would wait for ever.
   */
  transaction<T>(work: (connection: SqlConnection) => Promise<T>): Promise<T>;
  runTask<Args, Answer>(task: DatabaseTask<Args, Answer>, args: Args): Promise<Answer>;
  close(): Promise<void>;
}

/** A database is closed by all who opened it before its file is replaced or removed. */
export interface DatabaseStorage {
  /** Opens a database of the documents folder by its name and makes it when it is missing. */
  open(name: string): Promise<Database>;
  openPath(path: string): Promise<Database>;
}
