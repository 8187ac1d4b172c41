import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import { database } from '@/platform/database';
import { isDatabaseDamaged } from '@/platform/database/isDatabaseDamaged';
import type { Database } from '@/platform/database/types';
import { files } from '@/platform/files';

/** One of the databases that an account has on the phone. */
export interface DatabaseFile {
  path: string;
  /** Makes the tables of a new file, and brings those of an older one up to date. */
  prepare(db: Database): Promise<unknown>;
  /** Answers whether the account that opens the file has filled it. Missing where it may be anybody's. */
  claim?(db: Database): Promise<boolean>;
}

/** Where a file lies that another has replaced. */
const formerPathOf = (path: string) => `${path}.damaged`;

/** SQLite would take what they hold for changes of the next file of that name. */
async function removeJournals(path: string): Promise<void> {
  for (const suffix of ['journal', 'wal', 'shm']) await files.remove(`${path}-${suffix}`);
}

async function openPrepared({ path, prepare }: DatabaseFile): Promise<Database> {
  const db = await database.openPath(path);
  try {
    await prepare(db);
    return db;
  } catch (error) {
    await db.close().catch(() => {});
    throw error;
  }
}

/** The former file stays beside the new one, for whoever needs something of it. */
async function beginAnew(file: DatabaseFile): Promise<Database> {
  await files.move(file.path, formerPathOf(file.path));
  await removeJournals(file.path);
  const db = await openPrepared(file);
  await file.claim?.(db);
  return db;
}

/** A new file takes the place of a damaged one, and of that of a former account; the next sync fills it. */
export async function openDatabaseFile(file: DatabaseFile, { isDamaged = false } = {}): Promise<Database> {
  if (!isDamaged) {
    try {
      const db = await openPrepared(file);
      if (!file.claim || (await file.claim(db))) return db;
      await db.close();
      return await beginAnew(file);
    } catch (error) {
      if (!isDatabaseDamaged(error)) throw error;
      appTracker.captureException(error);
    }
  }
  const db = await beginAnew(file);
  Alerts.SavedDataDamaged.show();
  return db;
}

/** Nobody may have it open. */
export async function deleteDatabaseFile({ path }: DatabaseFile): Promise<void> {
  for (const each of [formerPathOf(path), path]) await files.remove(each);
  await removeJournals(path);
}
