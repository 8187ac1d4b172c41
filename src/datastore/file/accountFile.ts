/*
 * Describes the database file of one key: where it lies, and the steps that make its tables ready.
 */
import { files } from '@/platform/files';
import { safeFileName } from '@/platform/storage/safeFileName';
import { themeManager } from '@/theme/themeManager';
import { rememberAgreed } from '../agreed/rememberAgreed';
import { rememberFolderScans } from '../folderScans';
import { migrate } from '../migrations/migrate';
import { completeQCTables } from '../qcTables/completeQCTables';
import type { DatabaseFile } from './databaseFile';

/** What an account has scanned and saved. */
export const accountFile = (key: string): DatabaseFile => ({
  path: `${files.documents}/${safeFileName(`appdata-${key}.db`)}`,
  async prepare(db) {
    // Each step awaits the one before, so a failed migration rejects `prepare` and nothing later
    // touches the tables.
    await migrate(db);
    if (themeManager.shouldEnableQCFeatures) await completeQCTables(db);
    await rememberAgreed(db);
    await rememberFolderScans(db);
  },
});
