import type { Database } from '@/platform/database.types';
import { recordTables } from '../../TABLE';

const dayMs = 24 * 60 * 60 * 1000;

/** To be called when the account's file opens. Once a day what was given up gets one more try: the service may be mended. */
export async function retryRefused(db: Database): Promise<void> {
  const today = Math.floor(Date.now() / dayMs);
  const { rows } = await db.run('PRAGMA user_version');
  if (rows[0]?.user_version === today) return;
  await db.transaction(async ({ run }) => {
    // SQLite keeps this number for whatever an app wants to remember of a file.
    await run(`PRAGMA user_version = ${today}`);
    for (const table of recordTables) {
      await run(`UPDATE ${table} SET syncFailCount = 2 WHERE isSynced = 0 AND syncFailCount > 2`);
    }
  });
}
