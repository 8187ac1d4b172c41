import { CurrentUser } from '@/account/CurrentUser';
import { beginSession } from '@/account/currentSession';
import { joinApp } from '@/app/testing/joinApp';
import { analyticsClient } from '@/app/tracking/trackEvent';
import { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { files } from '@/platform/files';
import { themeManager } from '@/theme/themeManager';
import { DataStore } from './DataStore';

joinApp();
provideTestEnvironment();

const saveScan = () => DataStore.scanStore.insert(new Scan({ colorReading: new ColorReading() }));

function signIn(email: string) {
  beginSession();
  Object.assign(CurrentUser, { user: { email }, session: { token: email }, active_subscription: { id: 1 } });
  return DataStore.startAndInit(email);
}

function signOut() {
  beginSession();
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
  const changes = [signIn('a'), signOut(), signIn('b')];
  await Promise.all(changes);
  end();
  expect(readyCount).toBe(2);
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
  await saveScan();
  expect(await DataStore.scanStore.getAll()).toEqual([]);

  await signIn('d');
  await DataStore.closeDB();
  await saveScan();
  expect(await DataStore.scanStore.getCount()).toBe(1);
});

it('keeps a scan that is saved while the same account starts again', async () => {
  await signIn('f');
  const start = DataStore.startAndInit('f');
  await saveScan();
  await start;
  expect(await DataStore.scanStore.getCount()).toBe(1);
});

it('stays closed when the file cannot be read, and leaves it as it is', async () => {
  const path = `${files.documents}/appdata-damaged.db`;
  const text = 'no database, but somebody might mend it '.repeat(100);
  await files.writeText(path, text);
  await expect(signIn('damaged')).rejects.toThrow();
  expect([DataStore.db, await files.readText(path)]).toEqual([null, text]);
});

it('waits for the upload of scans, and of quality control where there is any', async () => {
  jest.replaceProperty(themeManager, 'isBrantix', true);
  await signIn('e');
  expect(await DataStore.needsUpsync()).toBe(false);
  await DataStore.db?.run("INSERT INTO qcjobs (uuid, isSynced, isDeleted) VALUES ('a', 0, 1)");
  expect(await DataStore.needsUpsync()).toBe(true);
  jest.replaceProperty(themeManager, 'isBrantix', false);
  expect(await DataStore.needsUpsync()).toBe(false);
  await saveScan();
  expect(await DataStore.needsUpsync()).toBe(true);
});
