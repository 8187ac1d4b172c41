/*
 * Tests how the data of a guest passes to the account that follows, using a database for each
 * account. `bequeathGuestData` names the heir while the guest's database is still the open one,
 * and `takeOverGuestData` does the move once the heir's is open; the tests switch accounts between
 * the two. They cover an interrupted move, repeated starts, an account that isn't the heir and a
 * session that ends without one.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { joinAccount } from '@/account/testing/joinAccount';
import { lastingChoices } from '@/app/storage/lastingChoices';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { accountKey } from '@/datastore/file/accountKey';
import { InspectionResult } from '@/datastore/records/InspectionResult';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { initTranslations } from '@/i18n/translate';
import { navigationService } from '@/navigation/navigationService';
import { openSignIn } from '@/navigation/signInOffer';
import { files } from '@/platform/files';
import { bequeathGuestData, takeOverGuestData } from './guestData';

initTranslations();
joinApp();
joinAccount({ closeDatabase: () => DataStore.closeDB() });
provideTestEnvironment();
// No sync may run in between: it could mark records as synced, and the counts of unsynced ones
// below would no longer hold.
jest.spyOn(SyncManager.Instance, 'scheduleSync').mockReturnValue();
// A running timer or an open database could keep the test process from ending.
afterAll(async () => {
  SyncManager.Instance.clearSyncIntervalTimer();
  await DataStore.closeDB();
});

const guest = 'kwuser+1@anon.example.com';
const heir = 'heir@example.com';
const nextGuest = 'kwuser+2@anon.example.com';
/**
 * The path of the guest's database, by which the test sees whether it still exists.
 */
const guestFile = `${files.documents}/appdata-${accountKey(guest)}.db`;

/**
 * Switches accounts: the current user is set first, then the database opened under the key made
 * from the same email.
 */
async function openDatabaseOf(email: string) {
  CurrentUser.user = { email };
  await DataStore.startAndInit(accountKey(email));
}

it("brings a guest's scans, comparisons and chosen color to the next account, whatever interrupts it", async () => {
  await openDatabaseOf(guest);
  // The id is cleared so that the 60 copies don't share one and are stored as separate scans.
  const scans = Array.from({ length: 60 }, () => new Scan({ ...colorZephor3Scan, _id: undefined }));
  for (const scan of scans) await DataStore.scanStore.insert(scan);
  const wrapper = ColorReading.fromJSON(colorZephor3Scan).asWrapper();
  await DataStore.inspectionStore.insert(
    new InspectionResult({ sampleWrapper: wrapper, standardWrapper: wrapper }),
  );
  jest.spyOn(navigationService, 'navigate').mockReturnValue();
  // This color is put into no database here; it has to reach the heir by way of the sign-in offer.
  openSignIn(new PaletteItem({ name: 'Door', webColor: { L: 50, a: 10, b: -10 } }));
  await bequeathGuestData(guest, heir);

  // An account that isn't the named heir must get nothing.
  await openDatabaseOf('other@example.com');
  await takeOverGuestData();
  expect(await DataStore.scanStore.getCount()).toBe(0);

  await openDatabaseOf(heir);
  const { paletteItemStore } = DataStore;
  // Makes the heir's first attempt fail. The guest's file has to outlive it, or there would be
  // nothing left to try again with.
  jest.spyOn(paletteItemStore, 'getByID').mockRejectedValueOnce(new Error('closed'));
  await expect(takeOverGuestData()).rejects.toThrow('closed');
  expect(await files.exists(guestFile)).toBe(true);

  // The second attempt completes the move: 60 scans and not more, whatever the first had already
  // copied, and then the guest's file is gone.
  await takeOverGuestData();
  expect(await DataStore.scanStore.getAllUnsynced()).toHaveLength(60);
  expect(await DataStore.inspectionStore.getAllUnsynced()).toHaveLength(1);
  expect(await paletteItemStore.getAll()).toMatchObject([{ itemName: 'Door' }]);
  expect(await files.exists(guestFile)).toBe(false);

  // With the scans deleted, another start must not bring them back.
  await DataStore.scanStore.markAllAsDeleted();
  await takeOverGuestData();
  expect(await DataStore.scanStore.getCount()).toBe(0);
});

it('leaves to the next person what a guest has made, however the session ends, but nothing to the guest', async () => {
  await openDatabaseOf(guest);
  await takeOverGuestData();
  await DataStore.scanStore.insert(new Scan({ ...colorZephor3Scan, _id: undefined }));
  // At first the phone has failed to forget the guest.
  for (const email of [guest, nextGuest]) {
    // Two rounds: the same guest again, then a new one. The single scan must be there in both,
    // neither lost nor doubled.
    await CurrentUser.clearAuth();
    await openDatabaseOf(email);
    await takeOverGuestData();
    expect(await DataStore.scanStore.getCount()).toBe(1);
  }
  // What a full phone can't store of a sign-in is lost with the end of the app.
  jest.spyOn(lastingChoices, 'set').mockResolvedValueOnce();
  // One write to the lasting choices is swallowed here, so within this run the takeover has to
  // manage without it.
  await bequeathGuestData(nextGuest, 'late@example.com');
  await openDatabaseOf('late@example.com');
  await takeOverGuestData();
  expect(await DataStore.scanStore.getCount()).toBe(1);
});

it('brings a color to the account without which nobody could save it', async () => {
  openSignIn(new PaletteItem({ name: 'Window', webColor: { L: 50, a: 10, b: -10 } }));
  // There is no guest here, so the color alone is handed on.
  await bequeathGuestData(undefined, 'new@example.com');
  await openDatabaseOf('new@example.com');
  // Run twice, since the color must be saved once and not again at the next start.
  for (let start = 0; start < 2; start++) await takeOverGuestData();
  expect(await DataStore.paletteItemStore.getAll()).toMatchObject([{ itemName: 'Window' }]);
});
