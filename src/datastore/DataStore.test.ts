/*
 * Drives the shared DataStore through sign-ins, sign-outs, damage and deletion, and checks which
 * records can be found afterwards. Each test picks its account by a key, and the key picks the
 * database file, so a test that needs an empty file uses a key of its own. Several tests leave a
 * start or a deletion unawaited on purpose, to see that calls made meanwhile still take effect in
 * order.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { beginSession } from '@/account/currentSession';
import { Alerts } from '@/app/alerts/Alerts';
import { joinApp } from '@/app/testing/joinApp';
import { analyticsClient } from '@/app/tracking/trackEvent';
import { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { files } from '@/platform/files';
import { themeManager } from '@/theme/themeManager';
import { DataStore } from './DataStore';
import { provideDatastoreEnvironment } from './environment';
import { accountKey } from './file/accountKey';
import { SyncKey } from './sync/SyncKey';

joinApp();
provideTestEnvironment();

const saveScan = () => DataStore.scanStore.insert(new Scan({ colorReading: new ColorReading() }));

/**
 * The key names the file. It equals the email except where a test needs the one that
 * deleteAccountData derives from the address.
 */
function signIn(email: string, key = email) {
  beginSession();
  const active_subscription = { id: 1 };
  const packages = { active_subscription, subscriptions: [active_subscription] };
  Object.assign(CurrentUser, { user: { email }, session: { token: email }, ...packages });
  return DataStore.startAndInit(key);
}

function signOut() {
  beginSession();
  // Has to come before closeDB, which leaves the database open while a signed-in user is using it.
  CurrentUser.session = undefined;
  return DataStore.closeDB();
}

afterEach(async () => {
  jest.restoreAllMocks();
  await signOut();
});
afterAll(() => analyticsClient.flush());

it('keeps the records of each account apart, however fast they follow each other', async () => {
  let readyCount = 0;
  const end = DataStore.eventEmitter.on('db_ready', () => readyCount++);
  // All three start before any is awaited. Only the last may report that it is ready, hence the
  // count of 1.
  const changes = [signIn('a'), signOut(), signIn('b')];
  await Promise.all(changes);
  end();
  expect(readyCount).toBe(1);
  await saveScan();

  await signIn('a');
  expect(await DataStore.scanStore.getCount()).toBe(0);
  await signIn('b');
  expect(await DataStore.scanStore.getCount()).toBe(1);
});

it('closes with the sign-out, but not what the next user has opened', async () => {
  await signIn('c');
  await signOut();
  expect(DataStore.db).toBeNull();
  await expect(saveScan()).rejects.toThrow('not open');
  expect(await DataStore.scanStore.getAll()).toEqual([]);

  await signIn('d');
  // Stands for a sign-out that comes late: d is signed in by now, so its database must stay open.
  await DataStore.closeDB();
  await saveScan();
  expect(await DataStore.scanStore.getCount()).toBe(1);
});

// Both runs use the same key, so the second finds the first one's scan. That is why the difference
// of the counts is checked, not the count itself.
it.each(['for the first time', 'again'])('keeps what is saved while an account starts %s', async () => {
  const start = signIn('f');
  const before = DataStore.scanStore.getCount();
  const saved = saveScan();
  const after = DataStore.scanStore.getCount();
  await Promise.all([start, saved]);
  expect((await after) - (await before)).toBe(1);
});

/**
 * Must give the path that the store itself uses, or the tests would prepare a file that nobody
 * opens.
 */
const pathOf = (key: string) => `${files.documents}/appdata-${key}.db`;

it('finds nothing in a file that cannot be opened, and says that nothing is kept', async () => {
  // A folder in the file's place makes the opening fail.
  await files.makeFolder(pathOf('closed'));
  const start = signIn('closed');
  const saved = saveScan();
  expect(await DataStore.scanStore.getCount()).toBe(0);
  await expect(start).rejects.toThrow();
  await expect(saved).rejects.toThrow('not open');
  await files.remove(pathOf('closed'));
  await signIn('closed');
  await saveScan();
});

/**
 * The same bytes at each run: 0, 138, 25 and so on, all below 251.
 */
const noise = (length: number) => Buffer.from(Array.from({ length }, (_, index) => (index * 7919) % 251));

it.each<[string, (bytes: Buffer) => Buffer]>([
  ['is noise', (bytes) => noise(bytes.length)],
  ['was cut in half', (bytes) => bytes.subarray(0, bytes.length / 2)],
  ['has lost all but its beginning', (bytes) => bytes.fill(noise(5000), 100_000)],
])('begins anew when the file %s', async (name, damage) => {
  const told = jest.spyOn(Alerts.SavedDataDamaged, 'show').mockImplementation();
  await signIn(name);
  // Enough scans to take the file past 100,000 bytes, where the third kind of damage begins.
  await DataStore.scanStore.bulkInsertOrReplace(
    Array.from({ length: 300 }, () => new Scan({ colorReading: new ColorReading() })),
  );
  await SyncKey.Scans.setSyncDate(new Date());
  await signOut();
  const damaged = damage(Buffer.from(await files.readBase64(pathOf(name)), 'base64')).toString('base64');
  await files.writeBase64(pathOf(name), damaged);

  await signIn(name);
  // Reads all the rows, so that damage behind an intact beginning is come upon too.
  await DataStore.scanStore.getAll({ take: 300 });
  // Whatever finds the damage may fail, but what follows must not.
  await saveScan().catch(() => {});
  await saveScan();
  expect(told).toHaveBeenCalledTimes(1);
  // At most the two scans saved after the damage, as the first may have failed.
  expect(await DataStore.scanStore.getCount()).toBeLessThan(3);
  expect(await SyncKey.Scans.hasSyncedBefore()).toBe(false);
  expect(await files.readBase64(`${pathOf(name)}.damaged`)).toBe(damaged);
});

it('keeps nothing of a deleted account for the next one of that address', async () => {
  const email = 'a@example.com';
  await signIn(email, accountKey(email));
  await saveScan();
  await SyncKey.Scans.setSyncDate(new Date());
  // Not awaited, so that the next sign-in overtakes it while the old file may still be there.
  const deleted = DataStore.deleteAccountData(email, [1]);
  await signIn(email, accountKey(email));
  await deleted;
  expect([await DataStore.scanStore.getCount(), await SyncKey.Scans.hasSyncedBefore()]).toEqual([0, false]);
});

it('waits for the upload of scans, and for what other services have to sync', async () => {
  let hasWork = false;
  const service = { uploads: [], downloads: [], hasWork: async () => hasWork };
  provideDatastoreEnvironment({ syncedServices: [service], renewStepSettings: (settings) => settings });
  await signIn('e');
  expect(await DataStore.needsUpsync()).toBe(false);
  hasWork = true;
  expect(await DataStore.needsUpsync()).toBe(true);
  hasWork = false;
  // With hasWork false again, only the new scan can make the answer true.
  await saveScan();
  expect(await DataStore.needsUpsync()).toBe(true);
});

it('makes the tables of quality control once an edition gets it', async () => {
  await signIn('f');
  await signOut();
  jest.spyOn(themeManager, 'shouldEnableQCFeatures', 'get').mockReturnValue(true);
  await signIn('f');
  // A query on a missing table would fail, so empty rows prove that the table was added to the
  // existing file.
  expect((await DataStore.db?.run('SELECT * FROM qcjobs'))?.rows).toEqual([]);
});
