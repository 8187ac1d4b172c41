import type { Database } from '@/platform/database/types';
import { NoDatabase } from './NoDatabase';

/** Stands for a database that is still being opened: whatever it is asked meanwhile waits, in its order. */
export function lateDatabase(opening: Promise<Database>, onFailure: (error: unknown) => void): Database {
  const opened = opening.catch((error) => {
    throw new NoDatabase(error);
  });
  // Whoever asks hears of it; perhaps nobody does.
  opened.catch(() => {});
  const ask = async <Answer>(work: (db: Database) => Promise<Answer>): Promise<Answer> => {
    try {
      return await opened.then(work);
    } catch (error) {
      onFailure(error);
      throw error;
    }
  };
  return {
    run: (sql, values) => ask((db) => db.run(sql, values)),
    transaction: (work) => ask((db) => db.transaction(work)),
    runTask: (task, args) => ask((db) => db.runTask(task, args)),
    close: () => opened.then((db) => db.close()),
  };
}
