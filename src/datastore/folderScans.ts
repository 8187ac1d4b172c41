import { toNumber, toText } from '@/lib/json';
import type { SqlConnection } from '@/platform/database/types';
import { cloudNow } from '@/platform/fetch/cloudTime';
import { isInList } from './codec/isInList';
import type { ItemDetails } from './records/itemDetails';

/** What the user has written on colors while the phone lacked their scan. */
export interface ScanEdit {
  scanId: string;
  /** The texts that were edited, as they were. */
  before: Partial<ItemDetails>;
  after: Partial<ItemDetails>;
  editedAt: number;
}

const columns = 'FolderScans (uuid TEXT PRIMARY KEY, before TEXT, after TEXT, editedAt INTEGER)';

/**
 * To be called when the account's file opens: makes room for what concerns scans that are on the phone for colors in
 * folders alone, so that the file itself needs no migration for it. A full phone keeps it only while the app is open.
 */
export const rememberFolderScans = ({ run }: SqlConnection) =>
  run(`CREATE TABLE IF NOT EXISTS ${columns}`).catch(() => run(`CREATE TEMP TABLE IF NOT EXISTS ${columns}`));

/** Whether the user finds a scan in the history. */
export const isInHistory = 'uuid NOT IN (SELECT uuid FROM FolderScans)';

export const showInHistory = ({ run }: SqlConnection, uuids: readonly string[]) =>
  run(`DELETE FROM FolderScans WHERE uuid ${isInList}`, [JSON.stringify(uuids)]);

/** Keeps an edit until the scan has come. Of a text that was edited more than once, the first one was the scan's. */
export const noteScanEdit = ({ run }: SqlConnection, { scanId, before, after }: Omit<ScanEdit, 'editedAt'>) =>
  run(
    `INSERT INTO FolderScans VALUES (?, ?, ?, ?) ON CONFLICT DO UPDATE SET
      before = json_patch(excluded.before, coalesce(before, '{}')),
      after = json_patch(coalesce(after, '{}'), excluded.after),
      editedAt = excluded.editedAt`,
    [scanId, JSON.stringify(before), JSON.stringify(after), cloudNow()],
  );

/** Edits whose scan has come. */
export async function readScanEdits({ run }: SqlConnection): Promise<ScanEdit[]> {
  const { rows } = await run(
    'SELECT * FROM FolderScans WHERE after IS NOT NULL AND uuid IN (SELECT uuid FROM Scans)',
  );
  return rows.map(({ uuid, before, after, editedAt }) => ({
    scanId: String(uuid),
    before: JSON.parse(String(before)),
    after: JSON.parse(String(after)),
    editedAt: toNumber(editedAt) ?? 0,
  }));
}

/** To be called when an edit stands on its scan. One that was made since waits on. */
export const forgetScanEdit = ({ run }: SqlConnection, { scanId, editedAt }: ScanEdit) =>
  run('UPDATE FolderScans SET before = NULL, after = NULL WHERE uuid = ? AND editedAt = ?', [
    scanId,
    editedAt,
  ]);

/** All of these scans, with the cloud's own times of those that have come. */
export async function listFolderScans(db: SqlConnection): Promise<{ uuid: string; updatedAt?: string }[]> {
  const { rows } = await db.run(
    `SELECT uuid, json ->> '$.updatedAt' AS updatedAt FROM FolderScans LEFT JOIN Scans USING (uuid)
      WHERE isSynced IS NOT 0`,
  );
  return rows.map(({ uuid, updatedAt }) => ({ uuid: String(uuid), updatedAt: toText(updatedAt) }));
}

/** What the cloud lacks for so long is the scan of somebody else, whose folder was shared. */
const longestWaitMs = 30 * 24 * 60 * 60 * 1000;

/** To be called when the cloud has just been asked for all of these scans. Gives up old edits whose scan it lacks. */
export const forgetLostEdits = ({ run }: SqlConnection) =>
  run('DELETE FROM FolderScans WHERE editedAt < ? AND uuid NOT IN (SELECT uuid FROM Scans)', [
    cloudNow() - longestWaitMs,
  ]);
