import { setTimeout as wait } from 'node:timers/promises';
import Database from 'libsql';
import { schemaSteps } from './schema';

type Value = string | number | null;

/** A database that one process uses, without waiting: work between two awaits is never interrupted. */
export interface ServiceDatabase {
  all<Row>(sql: string, ...values: Value[]): Row[];
  get<Row>(sql: string, ...values: Value[]): Row | undefined;
  /** Answers how many rows changed. */
  run(sql: string, ...values: Value[]): number;
  /** All of the work or nothing; inside another transaction it is part of that one. */
  transaction<Result>(work: () => Result): Result;
  /** Removes all rows. */
  clear(): void;
  close(): void;
}

/** Two servers may do this to a new file at once; SQLite waits for all locks but this one. */
async function writeAhead(database: Database.Database, triesLeft = 100): Promise<void> {
  try {
    database.exec('PRAGMA journal_mode = WAL');
  } catch (error) {
    if (triesLeft === 0) throw error;
    await wait(20);
    await writeAhead(database, triesLeft - 1);
  }
}

/** Gives the tables the form that this program knows, and keeps their rows. */
function bringUpToDate(database: Database.Database): void {
  const [{ user_version }] = database.prepare('PRAGMA user_version').all() as { user_version: number }[];
  schemaSteps.slice(user_version).forEach((step, index) => {
    database.exec(step);
    database.exec(`PRAGMA user_version = ${user_version + index + 1}`);
  });
}

/** On a full disk SQLite itself takes the work back. The library would try that again, and hide what went wrong. */
function transact<Result>(database: Database.Database, work: () => Result): Result {
  database.exec('BEGIN IMMEDIATE');
  try {
    const result = work();
    database.exec('COMMIT');
    return result;
  } catch (error) {
    if (database.inTransaction) database.exec('ROLLBACK');
    throw error;
  }
}

export async function openDatabase(path: string): Promise<ServiceDatabase> {
  const database = new Database(path);
  // A second server may run over the same folder. What was answered with success must outlive a power cut.
  database.exec('PRAGMA busy_timeout = 5000; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON');
  await writeAhead(database);
  transact(database, () => bringUpToDate(database));

  // Values go in as a list: a lone null would be taken for a record of named ones.
  const statements = new Map<string, Database.Statement<[Value[]]>>();
  const prepare = (sql: string) => {
    const statement = statements.get(sql) ?? database.prepare<[Value[]]>(sql);
    statements.set(sql, statement);
    return statement;
  };

  return {
    all: <Row>(sql: string, ...values: Value[]) => prepare(sql).all(values) as Row[],
    get: <Row>(sql: string, ...values: Value[]) => (prepare(sql).all(values) as Row[])[0],
    run: (sql, ...values) => prepare(sql).run(values).changes,
    transaction: (work) => (database.inTransaction ? work() : transact(database, work)),
    clear() {
      const tables = database
        .prepare("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'")
        .all() as { name: string }[];
      for (const { name } of tables) database.exec(`DELETE FROM ${name}`);
    },
    close: () => void database.close(),
  };
}
