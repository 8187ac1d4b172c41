import type { SqlConnection } from '@/platform/database.types';
import { isInList } from './codec/isInList';

const columns = 'FolderScans (uuid TEXT PRIMARY KEY)';

/**
 * To be called when the account's file opens: makes room for the ids of scans that are on the phone for colors in folders
 * alone, so that the file itself needs no migration for them. A full phone remembers them only while the app is open.
 */
export const rememberFolderScans = ({ run }: SqlConnection) =>
  run(`CREATE TABLE IF NOT EXISTS ${columns}`).catch(() => run(`CREATE TEMP TABLE IF NOT EXISTS ${columns}`));

/** Of a scan: whether the user finds it in the history. */
export const isInHistory = 'uuid NOT IN (SELECT uuid FROM FolderScans)';

export const keepOutOfHistory = ({ run }: SqlConnection, uuids: readonly string[]) =>
  run('INSERT OR IGNORE INTO FolderScans SELECT value FROM json_each(?)', [JSON.stringify(uuids)]);

export const showInHistory = ({ run }: SqlConnection, uuids: readonly string[]) =>
  run(`DELETE FROM FolderScans WHERE uuid ${isInList}`, [JSON.stringify(uuids)]);
