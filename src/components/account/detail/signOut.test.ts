/*
 * Runs `signOut` against a real data store, with the log-out, the dialog and scheduled syncs
 * stubbed. Each test signs somebody in, leaves data in a chosen state and then looks at whether a
 * dialog came up and how often `logoutUser` ran. The session decides much of this: `signIn` and
 * `beginSession` replace the current one, which makes the one that `signOut` has captured stale.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { beginSession } from '@/account/currentSession';
import { Scan } from '@/color/Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { provideDatastoreEnvironment } from '@/datastore/environment';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { initTranslations } from '@/i18n/translate';
import { logoutUser } from '@/navigation/logoutUser';
import { phoneState } from '@/platform/bench/phoneState';
import { dialogs } from '@/platform/dialogs';
import { files } from '@/platform/files';
import { signOut } from './signOut';

jest.mock('@/navigation/logoutUser', () => ({ logoutUser: jest.fn(async () => {}) }));
initTranslations();
provideTestEnvironment();
provideDatastoreEnvironment({ syncedServices: [], renewStepSettings: async () => {} });
const alert = jest.spyOn(dialogs, 'alert').mockReturnValue();
jest.spyOn(SyncManager.Instance, 'scheduleSync').mockReturnValue();
beforeEach(() => {
  // Forgets recorded calls only. The stubbed return values above stay, which a reset would drop.
  jest.clearAllMocks();
  phoneState.set({ network: 'none' });
});
afterAll(async () => {
  SyncManager.Instance.clearSyncIntervalTimer();
  await DataStore.closeDB();
});

async function signIn(email: string) {
  beginSession();
  CurrentUser.user = { email };
  await DataStore.startAndInit(email);
}

const saveScan = () => DataStore.scanStore.insert(new Scan({ senseValues: [1, 2, 3] }));

/** Its color has gone up already. */
async function savePicture() {
  const uri = `${files.documents}/images/wall.jpg`;
  await files.writeText(uri, 'wall');
  await DataStore.paletteItemStore.insert(PaletteItem.fromLocalImage({ uri, paletteID: 'folder' }));
  // With the row marked as sent, only the picture file is left to count as unsent.
  await DataStore.db?.run('UPDATE PaletteItems SET isSynced = 1');
}

// The first two states leave nothing to send. The guest's scan does stay unsent, but an anonymous
// address skips the question, so all three end in no alert and one log-out.
it.each([
  ['is in the cloud', 'synced@example.com', 'isSynced = 1'],
  ['is refused for good', 'refused@example.com', 'syncFailCount = 3'],
  ['goes from a guest to the next person', 'kwuser+1@anon.example.com', 'isSynced = 0'],
])('asks nothing when all that was made %s', async (_, email, state) => {
  await signIn(email);
  await saveScan();
  await DataStore.db?.run(`UPDATE Scans SET ${state}`);
  await signOut();
  expect([alert.mock.calls.length, jest.mocked(logoutUser).mock.calls.length]).toEqual([0, 1]);
});

it.each([
  ['scan', saveScan],
  ['picture', savePicture],
])('asks before it leaves a %s on this phone alone, and signs out nobody else', async (kind, save) => {
  await signIn(`${kind}@example.com`);
  await save();
  await signOut();
  expect(logoutUser).not.toHaveBeenCalled();
  const [, , buttons = []] = alert.mock.calls[0];
  expect(buttons.map(({ text }) => text)).toEqual(['Cancel', 'Sign Out']);
  // Without a queue passed in, the press reaches `logoutUser` synchronously, so the count can be
  // checked on the next line. The mock doesn't end the session, which leaves it current until
  // `beginSession` below.
  buttons[1].onPress?.();
  expect(logoutUser).toHaveBeenCalledTimes(1);
  // Stands for somebody else signing in while the dialog is open. The same button now finds its
  // session stale, and the count stays at 1.
  beginSession();
  buttons[1].onPress?.();
  expect(logoutUser).toHaveBeenCalledTimes(1);
});

it("leaves the next account's sync alone when the last one's ends late", async () => {
  const manager = SyncManager.Instance;
  const cancel = jest.spyOn(manager, 'cancelSync').mockReset().mockResolvedValue();
  // Ends the first pass with another account signed in that has an unsent scan of its own. If the
  // loop looked only for unsent data, it would start a second pass and call `cancelSync` on that
  // account's sync.
  jest.spyOn(manager, 'sync').mockImplementationOnce(async () => {
    await signIn('next@example.com');
    await saveScan();
    return 'cancelled';
  });
  await signIn('last@example.com');
  await saveScan();
  await signOut();
  expect(cancel).toHaveBeenCalledTimes(1);
});
