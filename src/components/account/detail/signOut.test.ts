import { CurrentUser } from '@/account/CurrentUser';
import { beginSession } from '@/account/currentSession';
import { Scan } from '@/color/Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { provideDatastoreEnvironment } from '@/datastore/environment';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { initTranslations } from '@/i18n/translate';
import { logoutUser } from '@/navigation/logoutUser';
import { phoneState } from '@/platform/bench/phoneState';
import { dialogs } from '@/platform/dialogs';
import { signOut } from './signOut';

jest.mock('@/navigation/logoutUser', () => ({ logoutUser: jest.fn(async () => {}) }));
initTranslations();
provideTestEnvironment();
provideDatastoreEnvironment({ syncedServices: [], renewStepSettings: async () => {} });
const alert = jest.spyOn(dialogs, 'alert').mockReturnValue();
jest.spyOn(SyncManager.Instance, 'scheduleSync').mockReturnValue();
beforeEach(() => {
  jest.clearAllMocks();
  phoneState.set({ network: 'none' });
});
afterAll(async () => {
  SyncManager.Instance.clearSyncIntervalTimer();
  await DataStore.closeDB();
});

const pressSignOut = () => signOut((work) => work());

async function scanAs(email: string, changes = '') {
  beginSession();
  CurrentUser.user = { email };
  await DataStore.startAndInit(email);
  await DataStore.scanStore.insert(new Scan({ senseValues: [1, 2, 3] }));
  if (changes) await DataStore.db?.run(`UPDATE Scans SET ${changes}`);
}

it.each([
  ['is in the cloud', 'painter@example.com', 'isSynced = 1'],
  ['is refused for good', 'refused@example.com', 'syncFailCount = 3'],
  ['goes from a guest to the next person', 'kwuser+1@anon.example.com', ''],
])('asks nothing when all that was made %s', async (_, email, changes) => {
  await scanAs(email, changes);
  await pressSignOut();
  expect([alert.mock.calls.length, jest.mocked(logoutUser).mock.calls.length]).toEqual([0, 1]);
});

it('asks before it leaves on this phone what the cloud lacks, and signs out nobody else', async () => {
  await scanAs('offline@example.com');
  await pressSignOut();
  expect(logoutUser).not.toHaveBeenCalled();
  const [, , buttons = []] = alert.mock.calls[0];
  expect(buttons.map(({ text }) => text)).toEqual(['Cancel', 'Sign Out']);
  buttons[1].onPress?.();
  expect(logoutUser).toHaveBeenCalledTimes(1);
  beginSession();
  buttons[1].onPress?.();
  expect(logoutUser).toHaveBeenCalledTimes(1);
});
