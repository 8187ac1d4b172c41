import { CurrentUser } from '@/account/CurrentUser';
import { database } from '@/platform/database';
import { files } from '@/platform/files';
import { newFileNames } from '@/platform/storage/newFileIn';
import { unixNow } from '../codec/recordTimes';
import { newestVersion } from '../migrations/migrate';
import { readVersion } from '../schema/version';
import { accountFile } from './accountFile';
import { accountKey } from './accountKey';

/** A deleted color comes back when another phone has edited it meanwhile. */
const keepsDeletedSeconds = 30 * 24 * 60 * 60;

/** Only what is no product can be a picture, which an index knows. */
async function readNames(path: string): Promise<string[]> {
  const db = await database.openPath(path);
  try {
    const version = await readVersion(db);
    if (!version || version > newestVersion) throw new Error(`Unknown version of ${path}`);
    const { rows } = await db.run(
      `SELECT json FROM PaletteItems WHERE product_uuid IS NULL AND instr(json, 'localFileName')
        AND (isDeleted = 0 OR locallyUpdatedAtUnix > ?)`,
      [unixNow() - keepsDeletedSeconds],
    );
    return rows.flatMap(({ json }) => String(json).match(newFileNames) ?? []);
  } finally {
    await db.close();
  }
}

/**
 * The names of all pictures that are still files of this phone for a color of any account, without their extensions. Fails
 * when the records of one can't be read.
 */
export async function findNeededPictures(): Promise<ReadonlySet<string>> {
  const names = (await files.list(files.documents)).filter((name) => name.startsWith('appdata-'));
  const paths = names.filter((name) => name.endsWith('.db')).map((name) => `${files.documents}/${name}`);
  const { email } = CurrentUser;
  // The sync has yet to bring back what it names. What never went up, only the damaged file names.
  const isLost = email && !paths.includes(accountFile(accountKey(email)).path);
  if (isLost || names.some((name) => name.endsWith('.damaged'))) throw new Error('A file of records is lost');
  const found = new Set<string>();
  for (const path of paths) for (const name of await readNames(path)) found.add(name);
  return found;
}
