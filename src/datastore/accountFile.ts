import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import { database } from '@/platform/database';
import type { Database } from '@/platform/database.types';
import { files } from '@/platform/files';
import { isDatabaseDamaged } from '@/platform/isDatabaseDamaged';
import { safeFileName } from '@/platform/storage/safeFileName';
import { themeManager } from '@/theme/themeManager';
import { migrate } from './migrations/migrate';
import { completeQCTables } from './qcTables/completeQCTables';

const pathOf = (key: string) => `${files.documents}/${safeFileName(`appdata-${key}.db`)}`;
const damagedPathOf = (path: string) => `${path}.damaged`;

/** SQLite would take what they hold for changes of the next file of that name. */
async function removeJournals(path: string): Promise<void> {
  for (const suffix of ['journal', 'wal', 'shm']) await files.remove(`${path}-${suffix}`);
}

/** A file that nobody has open. */
export async function removeDatabase(path: string): Promise<void> {
  await files.remove(path);
  await removeJournals(path);
}

async function openMigrated(path: string): Promise<Database> {
  const db = await database.openPath(path);
  try {
    await migrate(db);
    if (themeManager.shouldEnableQCFeatures) await completeQCTables(db);
    return db;
  } catch (error) {
    await db.close().catch(() => {});
    throw error;
  }
}

/**
 * Opens the file of an account. A new one takes the place of a damaged one, which stays beside it for whoever can
 * mend it; the next sync fills the new one.
 */
export async function openAccountFile(key: string, { isDamaged = false } = {}): Promise<Database> {
  const path = pathOf(key);
  if (!isDamaged) {
    try {
      return await openMigrated(path);
    } catch (error) {
      if (!isDatabaseDamaged(error)) throw error;
      appTracker.captureException(error);
    }
  }
  await files.move(path, damagedPathOf(path));
  await removeJournals(path);
  const db = await openMigrated(path);
  Alerts.SavedDataDamaged.show();
  return db;
}

export async function deleteAccountFile(key: string): Promise<void> {
  const path = pathOf(key);
  await files.remove(damagedPathOf(path));
  await removeDatabase(path);
}
