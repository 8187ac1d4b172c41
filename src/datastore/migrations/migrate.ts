import { appTracker } from '@/app/tracking/appTracker';
import { isDatabaseDamaged } from '@/platform/database/isDatabaseDamaged';
import type { Database } from '@/platform/database/types';
import { createTables } from '../schema/createTables';
import { readVersion, writeVersion } from '../schema/version';
import { SyncKey } from '../sync/SyncKey';
import { migrations } from './migrations';

export const newestVersion = Math.max(...migrations.map(([version]) => version));

/**
 * Brings a file to the newest schema, a new one at once. After a migration that fails the file keeps its data and its
 * version, and the next start tries again. Fails only when the file can't be read or built.
 */
export async function migrate(db: Database): Promise<void> {
  const found = await readVersion(db);
  if (found === undefined) {
    // First, so that whatever interrupts this, the new file gets all that the cloud has.
    await SyncKey.forgetAll();
    await db.transaction(async (transaction) => {
      await createTables(transaction);
      await writeVersion(transaction, newestVersion);
    });
    return;
  }
  try {
    for (const [version, migration] of migrations.filter(([version]) => version > found)) {
      await db.transaction(async (transaction) => {
        await migration(transaction);
        await writeVersion(transaction, version);
      });
    }
  } catch (error) {
    if (isDatabaseDamaged(error)) throw error;
    appTracker.captureException(error);
  }
}
