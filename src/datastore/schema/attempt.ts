import type { SqlConnection } from '@/platform/database/types';

/**
 * Part of a transaction that may fail without harm: all of it is done, or nothing. Answers which. Fails when the
 * failure has ended the whole transaction, as a full disk does.
 */
export async function attempt(
  transaction: SqlConnection,
  work: (transaction: SqlConnection) => Promise<unknown>,
): Promise<boolean> {
  await transaction.run('SAVEPOINT attempt');
  try {
    await work(transaction);
    await transaction.run('RELEASE attempt');
    return true;
  } catch {
    await transaction.run('ROLLBACK TO attempt');
    await transaction.run('RELEASE attempt');
    return false;
  }
}
