/*
 * Runs migrate on files of earlier versions and compares the schema and rows that come out. A file
 * gets its age in one of two ways: createOldest builds the first tables by hand, or migrate builds
 * the newest schema and setVersion then lowers the number alone, so that later migrations run once
 * more over complete tables. The second way works because columns that exist are skipped and
 * indexes are only tried. Quality control is off until a block turns it on.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { joinApp } from '@/app/testing/joinApp';
import { analyticsClient } from '@/app/tracking/trackEvent';
import { database } from '@/platform/database';
import type { Database, SqlConnection, SqlValue } from '@/platform/database/types';
import { materializeStepSettings } from '@/qc/settings/materializeStepSettings';
import { themeManager } from '@/theme/themeManager';
import { provideDatastoreEnvironment } from '../environment';
import { completeQCTables } from '../qcTables/completeQCTables';
import { dropQuilletQCTables } from '../qcTables/dropQuilletQCTables';
import { SyncKey } from '../sync/SyncKey';
import { migrate, newestVersion } from './migrate';

joinApp();
// Version 59 takes renewStepSettings from this environment, so the test of older settings sees the
// real conversion.
provideDatastoreEnvironment({ syncedServices: [], renewStepSettings: materializeStepSettings });

/**
 * forQC reads this getter while a migration runs, so it must be set before migrate is called.
 */
const useQC = (isOn: boolean) =>
  jest.spyOn(themeManager, 'shouldEnableQCFeatures', 'get').mockReturnValue(isOn);

/**
 * Never set back, so no two tests share a file, and each fresh file has a name of its own too.
 */
let count = 0;
let db: Database;

beforeEach(async () => {
  useQC(false);
  db = await database.open(`migrate-${++count}.db`);
});
afterEach(async () => {
  jest.restoreAllMocks();
  await db.close();
});

afterAll(() => analyticsClient.flush());

const textTimes =
  'uuid TEXT PRIMARY KEY NOT NULL, locallyCreatedAt TEXT, locallyUpdatedAt TEXT, isSynced INTEGER';

/** The schema of the first versions. */
async function createOldest(file: SqlConnection, version: number) {
  const statements = [
    'CREATE TABLE Version (id INTEGER PRIMARY KEY NOT NULL, versionNum INTEGER)',
    `CREATE TABLE Scans (${textTimes}, isDeleted INTEGER, json TEXT)`,
    `CREATE TABLE Palettes (${textTimes}, isDeleted INTEGER, json TEXT)`,
    `CREATE TABLE PaletteItems (${textTimes}, isDeleted INTEGER, json TEXT, paletteID TEXT)`,
  ];
  for (const statement of statements) await file.run(statement);
  // Version 1.02 creates this table itself, with Unix times from the start, so a file from before
  // it must not have one.
  if (version > 1.01)
    await file.run(`CREATE TABLE InspectionResults (${textTimes}, isDeleted INTEGER, json TEXT)`);
  await file.run('INSERT INTO Version VALUES (1, ?)', [version]);
}

/**
 * Only the number goes back; the schema stays. After 44, for example, migrate runs 45 and all that
 * follow.
 */
const setVersion = (version: number) => db.run('UPDATE Version SET versionNum = ?', [version]);
const version = async () => (await db.run('SELECT id, versionNum FROM Version')).rows;
const values = async (sql: string, bound?: SqlValue[]) =>
  (await db.run(sql, bound)).rows.map((row) => Object.values(row));

/**
 * One line for each column of a table and one for each index or trigger, whose column is null and
 * joins as nothing. Types and the order of columns don't count, so a column added later equals one
 * from CREATE TABLE.
 */
async function schemaOf(file: SqlConnection) {
  const { rows } = await file.run(`
    SELECT entry.type, entry.name, tbl_name, info.name AS column FROM sqlite_master AS entry
    LEFT JOIN pragma_table_info(entry.name) AS info ON entry.type = 'table'
    WHERE entry.name NOT LIKE 'sqlite_%'`);
  return new Set(rows.map((row) => Object.values(row).join(' ')));
}

describe.each([true, false])('with quality control: %s', (hasQC) => {
  beforeEach(() => useQC(hasQC));

  it('brings the oldest file to the schema of a new one', async () => {
    // With quality control on, version 42 throws when nobody is signed in, and the file would stop
    // at 41.
    CurrentUser.user = { email: 'a@example.com' };
    await createOldest(db, 1);
    await migrate(db);
    const fresh = await database.open(`fresh-${count}.db`);
    await migrate(fresh);
    expect(await version()).toEqual([{ id: 1, versionNum: newestVersion }]);

    const [migrated, expected] = [await schemaOf(db), await schemaOf(fresh)];
    await fresh.close();
    expect([...expected].filter((entry) => !migrated.has(entry))).toEqual([]);
    // A migrated file may have more than a new one: the text times stay beside the Unix times, and
    // so does an index from version 2.1. Tables of quality control are left out, as version 34 is
    // not bound to forQC.
    const kept = ['locallyCreatedAt', 'locallyUpdatedAt', 'pitem_pid_p_uuid'];
    const left = [...migrated].filter((entry) => !expected.has(entry) && !/\bqc/.test(entry));
    expect(left.filter((entry) => !kept.some((name) => entry.includes(name)))).toEqual([]);
  });
});

// The time of row a loses its fraction: 14:07:09.999 becomes 1709647629, while 'some day' is no
// time and becomes null. Row b has unreadable JSON, so it gets no texts but keeps the JSON as it
// was. Row c was marked deleted, and version 30 removes it.
it('keeps the records of the time when times were texts', async () => {
  await createOldest(db, 2.1);
  await db.run(`INSERT INTO Palettes VALUES
    ('a', '2024-03-05T14:07:09.999Z', 'some day', 1, 0, '{"name":"Walls","notes":"light blue"}'),
    ('b', '2024-03-05T14:07:09.999Z', '', 0, 0, '{'),
    ('c', '2024-03-05T14:07:09.999Z', '', 0, 1, '{}')`);
  await migrate(db);
  expect(
    await values('SELECT uuid, locallyCreatedAtUnix, locallyUpdatedAtUnix, name, notes, json FROM Palettes'),
  ).toEqual([
    ['a', 1709647629, null, 'Walls', 'light blue', expect.any(String)],
    ['b', 1709647629, null, '', '', '{'],
  ]);
  const search = "SELECT uuid FROM PaletteSearch WHERE PaletteSearch MATCH 'blue'";
  expect(await values(search)).toEqual([['a']]);
  // Nothing here writes to the search table, so its triggers must carry the change over.
  await db.run("UPDATE Palettes SET notes = 'red'");
  expect(await values(search)).toEqual([]);
});

// The first call passes version 1.03, which forgets the sync dates along with the rows. The second
// finds the newest version and runs nothing, so the date set in between stays.
it('lets what version 1.03 emptied come back from the cloud', async () => {
  const active_subscription = { id: 7, package_id: 1, name: '' };
  Object.assign(CurrentUser, { active_subscription, subscriptions: [active_subscription] });
  await SyncKey.Scans.setSyncDate(new Date());
  await createOldest(db, 1.02);
  await migrate(db);
  expect(await SyncKey.Scans.hasSyncedBefore()).toBe(false);
  await SyncKey.Scans.setSyncDate(new Date());
  await migrate(db);
  expect(await SyncKey.Scans.hasSyncedBefore()).toBe(true);
});

// Keys are compared in lower case, so Code counts as code, and a value text goes before the value,
// X1 before 1. Only the first attribute named vendor or brand is looked at, so B is not used. A
// readable item without a code gets null in place of 'old'; an unreadable one is left out of the
// update.
it.each([
  [
    'an attribute per entry',
    '{"product":{"attrs":[{"Name":"Red"},{"Code":"X123"},{"brand":"Acme"}]}}',
    'Acme.X123',
  ],
  ['keys with texts', '{"_product":{"attrs":[{"k":"code","kt":"Code","v":"1","vt":"X1"}]}}', 'X1'],
  ['the first of vendor and brand', '{"product":{"attrs":[{"vendor":""},{"brand":"B"},{"code":"C"}]}}', 'C'],
  ['a vendor alone', '{"product":{"attrs":[{"vendor":"V"},"code",7]}}', null],
  ['no product', '{"product":"none"}', null],
  ['unreadable JSON', '{', 'old'],
])('reads the product code of an item with %s', async (_, json, expected) => {
  await migrate(db);
  await db.run("INSERT INTO PaletteItems (uuid, isDeleted, product_code, json) VALUES ('a', 0, 'old', ?)", [
    json,
  ]);
  await setVersion(44);
  await migrate(db);
  expect(await values('SELECT product_code FROM PaletteItems')).toEqual([[expected]]);
});

// Paths are tried in the order extra_data.scan_uuid, _id, uuid, each for the spectrum reading
// before the chroma reading. So 'id' wins over 'other' in the first item, and the trimmed 'scan'
// over 7 in the second.
it('finds the scan and the product that an item was made of', async () => {
  await migrate(db);
  const items = [
    { spectrumReading: { _id: 'id', extra_data: { scan_uuid: '' } }, chromaReading: { _id: 'other' } },
    { chromaReading: { uuid: 7, extra_data: { scan_uuid: ' scan ' } } },
    { product: { uuid: 'product' }, _product: { uuid: 'other' } },
    { _product: { uuid: 'older' } },
  ];
  for (const [index, item] of items.entries()) {
    await db.run('INSERT INTO PaletteItems (uuid, isDeleted, json) VALUES (?, 0, ?)', [
      index,
      JSON.stringify(item),
    ]);
  }
  await setVersion(42);
  await migrate(db);
  expect(await values('SELECT scan_uuid, product_uuid FROM PaletteItems')).toEqual([
    ['id', null],
    ['scan', null],
    [null, 'product'],
    [null, 'older'],
  ]);
});

it('stays at the version before a failed migration, whole, and goes on at the next start', async () => {
  await createOldest(db, 2.1);
  await db.run(
    `INSERT INTO Scans VALUES ('a', '1970-01-01T00:00:01Z', '', 1, 0, '{}'), ('b', '', '', 1, 1, '{}')`,
  );
  // Version 30 deletes row b before its UPDATE runs into this trigger. That b is still there
  // afterwards shows that the whole transaction was undone.
  await db.run("CREATE TRIGGER busy BEFORE UPDATE ON Scans BEGIN SELECT raise(ABORT, 'busy'); END");
  await migrate(db);
  expect(await version()).toEqual([{ id: 1, versionNum: 2.1 }]);
  expect(await values('SELECT uuid FROM Scans')).toEqual([['a'], ['b']]);

  await db.run('DROP TRIGGER busy');
  await migrate(db);
  expect(await version()).toEqual([{ id: 1, versionNum: newestVersion }]);
  expect(await values('SELECT uuid, locallyCreatedAtUnix FROM Scans')).toEqual([['a', 1]]);
});

// Without a number the file counts as new, so createTables meets tables that exist. The insert
// reaches the search only if the triggers are in place afterwards.
it('builds a file without a version anew, and still finds its folders by text', async () => {
  await migrate(db);
  await db.run('DELETE FROM Version');
  await migrate(db);
  await db.run("INSERT INTO Palettes (uuid, notes) VALUES ('a', 'light blue')");
  expect(await values("SELECT uuid FROM PaletteSearch WHERE PaletteSearch MATCH 'blue'")).toEqual([['a']]);
});

it('leaves a file alone whose version cannot be read', async () => {
  await migrate(db);
  await db.run("INSERT INTO Scans (uuid) VALUES ('a')");
  // Only the query for the version fails. migrate reads it outside its try block, so the error
  // reaches the caller and is not taken for a missing version, which would start building the file
  // anew.
  const busy: Database = {
    ...db,
    run: async (sql, bound) => {
      if (sql.includes('FROM Version')) throw new Error('database is locked');
      return db.run(sql, bound);
    },
  };
  await expect(migrate(busy)).rejects.toThrow('locked');
  expect(await values('SELECT uuid FROM Scans')).toEqual([['a']]);
});

/** The columns of every record of quality control in version 37. */
const recordColumns =
  'uuid PRIMARY KEY, sortOrder, owner, isSynced, locallyCreatedAt, locallyUpdatedAt, isDeleted, extraData, version';

/** Tables of quality control as version 37 had them. The last five came later, in their present form. */
const earlierQCTables = {
  qcjobs: `name, notes, status, ${recordColumns}`,
  qc_job_steps: `jobUUID, name, notes, colorStandardType, colorStandardJSON, settingsJSON, ${recordColumns}`,
  qc_job_runs: `jobUUID, notes, summaryJSON, status, locallyCompletedAt, ${recordColumns}`,
  qc_job_run_steps: `jobRunUUID, jobUUID, jobStepUUID, notes, colorSampleJSON, colorStandardType, colorStandardJSON,
    settingsJSON, locallyCompletedAt, ${recordColumns}`,
  qc_share_reconcile_queue: 'jobUUID PRIMARY KEY, retryCount, lastAttemptAt, createdAt, lastError',
  qc_team_access_queue: `jobUUID, email, sharerEmail, role, status, emailBody, retryCount, lastAttemptAt, createdAt,
    lastError, PRIMARY KEY (jobUUID, email)`,
  qc_job_sync_state: 'jobUUID PRIMARY KEY, maxUpdatedAt, lastSyncedAt',
  qc_download_cursors: 'jobUUID, tableName, updatedAt, isBetween, PRIMARY KEY (jobUUID, tableName)',
  qc_shared_records: 'jobUUID PRIMARY KEY, members, uuids',
};

describe('quality control', () => {
  beforeEach(async () => {
    useQC(true);
    CurrentUser.user = { email: 'a@example.com' };
    await migrate(db);
    await db.run("INSERT INTO qcjobs (uuid, isDeleted) VALUES ('job', 0), ('gone', 1)");
  });

  // Both sides go through completeQCTables, so what that adds makes no difference. The earlier
  // tables must exist before migrate runs, because forQC skips its migrations where qcjobs has no
  // uuid.
  it('brings earlier tables to the schema of new ones', async () => {
    await completeQCTables(db);
    const expected = await schemaOf(db);
    await dropQuilletQCTables(db);
    for (const [table, columns] of Object.entries(earlierQCTables)) {
      await db.run(`CREATE TABLE ${table} (${columns})`);
    }
    await setVersion(37);
    await migrate(db);
    await completeQCTables(db);
    expect(await schemaOf(db)).toEqual(expected);
  });

  // 'first' was created at 10 and 'second' at 20, so they become 1 and 2. 'deleted' is older but
  // takes no number, and 'other' belongs to a deleted job. Version 41 then marks all four as not
  // synced, and 42 writes the owner.
  it('numbers the runs of each job from its first', async () => {
    await db.run(`INSERT INTO qc_job_runs (uuid, jobUUID, isDeleted, isSynced, locallyCreatedAt) VALUES
      ('second', 'job', 0, 1, 20), ('first', 'job', 0, 1, 10), ('deleted', 'job', 1, 1, 5), ('other', 'gone', 0, 1, 1)`);
    await setVersion(39);
    await migrate(db);
    expect(await values('SELECT uuid, runNumber, isSynced, owner FROM qc_job_runs ORDER BY uuid')).toEqual([
      ['deleted', null, 0, 'a@example.com'],
      ['first', 1, 0, 'a@example.com'],
      ['other', null, 0, 'a@example.com'],
      ['second', 2, 0, 'a@example.com'],
    ]);
  });

  // Of the three, only the first has one of the older keys. The others must also keep isSynced at
  // 1.
  it('renews only settings of the older form', async () => {
    const settings = { gloss: '{"gloss":{"enabled":true}}', present: '{"tolerances":[]}', damaged: '{' };
    for (const [uuid, json] of Object.entries(settings)) {
      const sql = "INSERT INTO qc_job_steps (uuid, jobUUID, isSynced, settingsJSON) VALUES (?, 'job', 1, ?)";
      await db.run(sql, [uuid, json]);
    }
    await setVersion(58);
    await migrate(db);
    expect(await values('SELECT settingsJSON, isSynced FROM qc_job_steps')).toEqual([
      [expect.stringContaining('"id":"gloss:centroid"'), 0],
      [settings.present, 1],
      [settings.damaged, 1],
    ]);
  });

  // forQC looks at qcjobs alone, so versions such as 51 and 52 do run and fail on the missing
  // table. optional and tries absorb that, and the number still rises.
  it('goes on without a table that only speeds things up', async () => {
    await db.run('DROP TABLE qc_job_run_steps');
    await setVersion(50);
    await migrate(db);
    expect(await version()).toEqual([{ id: 1, versionNum: newestVersion }]);
  });
});
