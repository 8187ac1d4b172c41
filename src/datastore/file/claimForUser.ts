import { CurrentUser } from '@/account/CurrentUser';
import { SessionWork } from '@/account/SessionWork';
import { waitAtMost } from '@/lib/waitAtMost';
import type { Database } from '@/platform/database/types';
import { isInList } from '../codec/isInList';
import { searchCopies } from '../sync/appData/searches';
import { findLostTimes } from '../sync/lostTimes';

const longestWaitMs = 5000;

/** In a new file there is no table to ask. */
const knowsAny = (db: Database, packageIds: string): Promise<boolean> =>
  db.run(`SELECT id FROM AccountPackages WHERE id ${isInList} LIMIT 1`, [packageIds]).then(
    ({ rows }) => rows.length > 0,
    () => false,
  );

async function remember(db: Database, packageIds: string): Promise<void> {
  await db.run('CREATE TABLE IF NOT EXISTS AccountPackages (id INTEGER PRIMARY KEY)');
  await db.run('INSERT OR IGNORE INTO AccountPackages SELECT value FROM json_each(?)', [packageIds]);
}

/** The packages that the account has had since it has this file, as far as they could be remembered. */
export const findPackages = (db: Database): Promise<number[]> =>
  db.run('SELECT id FROM AccountPackages').then(
    ({ rows }) => rows.map(({ id }) => Number(id)),
    () => [],
  );

/** Whether the cloud has any of the folders that went there from this file, or has lost one. Nothing without an answer. */
async function isKnownToCloud(db: Database, work: SessionWork): Promise<boolean | undefined> {
  const { rows } = await db.run(
    `SELECT uuid, iif(json_valid(json), json ->> '$.updatedAt', NULL) AS updatedAt FROM Palettes
      WHERE isSynced = 1 LIMIT 1000`,
  );
  if (rows.length === 0) return true;
  const query = { _id: { $in: rows.map(({ uuid }) => uuid) } };
  const answer = work.step(() => searchCopies.palettes(query, { limit: 1 }));
  const found = await waitAtMost(longestWaitMs, answer).catch(() => undefined);
  if (!found) return undefined;
  if (found.docs.length > 0) return true;
  const lost = await findLostTimes(db, found.pauses);
  return rows.some(({ updatedAt }) => lost?.has(updatedAt));
}

/**
 * For the file of whoever signs in. Gives what tells whether it is theirs: their address may have belonged to another
 * account, which was deleted. A file knows its account by the ids of the packages, which no other account has. Where all
 * of them are new to it, the cloud is asked, and asked again at the next start if no answer comes.
 */
export function claimForUser(): (db: Database) => Promise<boolean> {
  const work = new SessionWork();
  const packageIds = JSON.stringify(CurrentUser.subscriptions.map(({ id }) => id));
  return async (db) => {
    if (!(await knowsAny(db, packageIds))) {
      const isTheirs = await isKnownToCloud(db, work);
      if (!isTheirs) return isTheirs === undefined;
    }
    // On a full phone the next start does it.
    await remember(db, packageIds).catch(() => {});
    return true;
  };
}
