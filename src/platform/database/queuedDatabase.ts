import { createTurns } from '@/lib/turns';
import { isBenchBuild } from '../bench/isBenchBuild';
import type { Database, DatabaseTask, SqlConnection } from './types';

interface OpenFile extends SqlConnection {
  runTask<Args, Answer>(task: DatabaseTask<Args, Answer>, args: Args): Promise<Answer>;
  close(): Promise<void>;
}

const suspiciousWaitMs = 5000;

/** Turns that name, in builds with the bench, what may wait for the very transaction that waits for it. */
function createWatchedTurns() {
  const inTurn = createTurns();
  return <T>(name: string, work: () => Promise<T>): Promise<T> => {
    if (!isBenchBuild) return inTurn(work);
    const timer = setTimeout(() => {
      console.error(
        `Still waits for its turn: ${name}. Inside a transaction, use the connection that it gives.`,
      );
    }, suspiciousWaitMs);
    return inTurn(() => {
      clearTimeout(timer);
      return work();
    });
  };
}

/** Statements run one after the other, and a transaction is one turn: nothing from outside gets into it. */
export function queuedDatabase(file: OpenFile): Database {
  const inTurn = createWatchedTurns();
  return {
    run: (sql, values) => inTurn(sql, () => file.run(sql, values)),
    runTask: (task, args) => inTurn(`task ${task.name}`, () => file.runTask(task, args)),
    close: () => inTurn('close', () => file.close()),
    transaction: (work) =>
      inTurn('transaction', async () => {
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
