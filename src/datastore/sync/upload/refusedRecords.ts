import { recordTables } from '../../stores/TABLE';
import type { SyncPass } from '../SyncPass';

const hourMs = 60 * 60 * 1000;

/** Once an hour what was given up gets one more try: the service may be mended. Synced records have refused pictures. */
export async function retryRefused({ stores }: SyncPass): Promise<void> {
  const db = stores.baseStore.dbToWrite;
  const hour = Math.floor(Date.now() / hourMs);
  const { rows } = await db.run('PRAGMA user_version');
  if (rows[0]?.user_version === hour) return;
  await db.transaction(async ({ run }) => {
    // SQLite keeps this number for whatever an app wants to remember of a file.
    await run(`PRAGMA user_version = ${hour}`);
    for (const table of recordTables) {
      await run(`UPDATE ${table} SET syncFailCount = 2 WHERE syncFailCount > 2`);
    }
  });
}

/** Has the pass say that something is missing in the cloud. Nobody misses what was deleted before it got there. */
export async function failWhenRefused(pass: SyncPass): Promise<void> {
  const db = pass.stores.baseStore.dbToWrite;
  for (const table of recordTables) {
    const sql = `SELECT 1 FROM ${table} WHERE isSynced = 0 AND syncFailCount > 0
      AND (isDeleted = 0 OR json_valid(json) AND json ->> '$.updatedAt' > '') LIMIT 1`;
    const { rows } = await pass.wait(db.run(sql));
    if (rows.length > 0) throw new Error(`The service refuses records of ${table}`);
  }
}
