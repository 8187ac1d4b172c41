import type { Database, DatabaseTask, SqlConnection } from '../database.types';
import { createTurns } from './turns';

interface OpenFile extends SqlConnection {
  runTask<Args, Answer>(task: DatabaseTask<Args, Answer>, args: Args): Promise<Answer>;
  close(): Promise<void>;
}

/** Statements run one after the other, and a transaction is one turn: nothing from outside gets into it. */
export function queuedDatabase(file: OpenFile): Database {
  const inTurn = createTurns();
  return {
    run: (sql, values) => inTurn(() => file.run(sql, values)),
    runTask: (task, args) => inTurn(() => file.runTask(task, args)),
    close: () => inTurn(() => file.close()),
    transaction: (work) =>
      inTurn(async () => {
        await file.run('BEGIN IMMEDIATE');
        try {
          const result = await work({ run: (sql, values) => file.run(sql, values) });
          await file.run('COMMIT');
          return result;
        } catch (error) {
          // SQLite itself has ended it after some failures.
          await file.run('ROLLBACK').catch(() => {});
          throw error;
        }
      }),
  };
}
