/*
 * Runs the built statements on a real database, because the outcome depends on how SQLite compares
 * the pairs taken from the bound JSON. Three rows go in, one is edited, and then two are reported
 * as uploaded with time 1.
 */
import { database } from '@/platform/database';
import type { Database } from '@/platform/database/types';
import { prepBulkInsertStatement, prepMarkRowsSyncedIfUnchangedStatement } from './statements';

let db: Database;

beforeAll(async () => {
  db = await database.open('statements.db');
  await db.run('CREATE TABLE jobs (uuid TEXT PRIMARY KEY, locallyUpdatedAt INTEGER, isSynced INTEGER, name)');
});
afterEach(() => db.run('DELETE FROM jobs'));

const rows = async () =>
  (await db.run('SELECT * FROM jobs ORDER BY uuid')).rows.map((row) => Object.values(row));

it('marks only rows that were not edited since the upload', async () => {
  const row = { locallyUpdatedAt: 1, isSynced: 0 };
  // The first row says which columns are written.
  const jobs = [{ uuid: 'edited', ...row }, { uuid: 'same', ...row, name: 'unwritten' }, { uuid: 'short' }];
  // The `name` of the second row is dropped, and `short` gets null for the two columns it lacks.
  await db.run(...prepBulkInsertStatement('jobs', jobs));
  await db.run("UPDATE jobs SET locallyUpdatedAt = 2 WHERE uuid = 'edited'");
  await db.run(
    ...prepMarkRowsSyncedIfUnchangedStatement('jobs', [
      { uuid: 'edited', locallyUpdatedAt: 1 },
      { uuid: 'same', locallyUpdatedAt: 1 },
    ]),
  );
  // The pair of `edited` holds 1 but its row now holds 2, so it stays unsynced; `same` still
  // matches.
  expect(await rows()).toEqual([
    ['edited', 2, 0, null],
    ['same', 1, 1, null],
    ['short', null, null, null],
  ]);
});
