/*
 * Runs the import from the earlier app into a real database, with the host's legacy data made up
 * for Android and iOS. Each test starts an account through the same helper and then looks at the
 * stores and at the flag that marks the import as done. The cases cover records that can't be
 * read, repeated starts, failures midway and a change of account during the import.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { beginSession } from '@/account/currentSession';
import { joinAccount } from '@/account/testing/joinAccount';
import { joinApp } from '@/app/testing/joinApp';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { initTranslations } from '@/i18n/translate';
import { setHost } from '@/platform/host';
import type { LegacyData } from '@/platform/host/types';
import { keyValue } from '@/platform/keyValue';
import { DataStore } from '../DataStore';
import { accountKey } from '../file/accountKey';
import { doImport } from './doImport';

initTranslations();
joinApp();
joinAccount();
provideTestEnvironment();
afterEach(() => jest.restoreAllMocks());
afterAll(() => DataStore.closeDB());

const created = '2017-03-04T05:06:07.000Z';
const times = { locallyCreatedAt: created, locallyUpdatedAt: created };
const lab = { L: 50, a: 10, b: -10 };
const senseValues = { senseRed: 1, senseGreen: 2, senseBlue: 3 };
const reading = { serial: 'CZ-1', model: '4.0', batch: '95', senseValues, lab, ...times };
/**
 * A batch other than the reading's own 95, so that the converted values can be told from the
 * measured ones.
 */
const labsOf99 = [{ device_batch: '99', device_lab: lab }];

function androidData(ownerEmail: string): LegacyData {
  // One time is a number of milliseconds and the other ISO text, so both forms have to be
  // understood.
  const row = { ownerEmail, locallyCreatedAt: Date.parse(created), locallyUpdatedAt: created, isDeleted: 0 };
  const comparison = { reference: reading, sample: reading, de2000: 1.5, ...times };
  const scan = {
    ...row,
    serial: 'CZ-1',
    model: '4.0',
    batch: '95',
    senseValuesJSON: JSON.stringify(senseValues),
    d50LabJSON: JSON.stringify(lab),
    unifiedColors: JSON.stringify(labsOf99),
  };
  // Good records stand beside ones that must be left out: a creation time that is no date, a
  // folder of another owner, JSON that is cut off and a comparison whose sample has no measured
  // values.
  return {
    palettes: [
      { ...row, Id: 'undated', name: 'Lost', locallyCreatedAt: 'never' },
      { ...row, Id: 'walls', name: 'Walls', lastViewedAt: null },
      { ...row, Id: 'gone', name: 'Gone', isDeleted: 1 },
      { ...row, Id: 'theirs', name: 'Theirs', ownerEmail: 'other@example.com' },
    ],
    palette_items: [
      { ...row, Id: 'damaged', paletteID: 'walls', web_color_json: '{"L":' },
      { ...row, Id: 'scanned', paletteID: 'walls', chromaReadingJSON: JSON.stringify(reading) },
      { ...row, Id: 'named', paletteID: 'walls', name: 'Door', web_color_json: JSON.stringify(lab) },
    ],
    chroma_readings: [{ ...scan, Id: 'scan' }],
    inspections: [
      { ...comparison, _id: 'unmeasured', sample: { ...reading, senseValues: undefined } },
      { ...comparison, _id: 'compared' },
    ],
  };
}

const item = { ...times, paletteID: 'walls' };
const comparison = { standard: reading, sample: reading, dE2000: 1.5, ...times };
/**
 * The same contents in the form of the iOS lists: _id in place of Id, nested objects in place of
 * JSON text, and no owner.
 */
const iosData = (): LegacyData => ({
  palettes: [
    { ...times, _id: 'undated', locallyCreatedAt: 'never' },
    { ...times, _id: 'walls', name: 'Walls' },
    { ...times, _id: 'gone', name: 'Gone', isDeleted: true },
  ],
  palette_items: [
    { ...item, _id: 'scanned', chromaReading: reading },
    { ...item, _id: 'named', name: 'Door', webColor: lab },
  ],
  chroma_readings: [{ ...reading, _id: 'scan', unifiedBatchLabs: labsOf99 }],
  inspections: [
    { ...comparison, _id: 'unmeasured', standard: {} },
    { ...comparison, _id: 'compared', id: 'compared' },
  ],
});

/**
 * The order matters: doImport returns at once without an email or a ready database, and it ties
 * its work to the session that is current when it begins.
 */
async function start(email: string) {
  beginSession();
  CurrentUser.user = { email };
  await DataStore.startAndInit(accountKey(email));
  await doImport(DataStore);
}

const uuidsOf = (records: readonly { uuid: string }[]) => records.map(({ uuid }) => uuid).sort();
const isDone = async (email: string) => (await keyValue.get(`${email}-leg-mig-completed`)) === 'true';

describe.each([
  ['android', androidData],
  ['ios', iosData],
] as const)('on %s', (os, dataOf) => {
  it('brings all that can be read once, to be uploaded, and leaves alone what the account has', async () => {
    const email = `${os}@example.com`;
    setHost({ os, legacy: dataOf(email) });
    await start(email);
    const { paletteStore, paletteItemStore, scanStore, inspectionStore } = DataStore;
    // The deleted folder is brought over as well, but getAll leaves it out.
    expect(await paletteStore.getAll()).toMatchObject([
      { uuid: 'walls', name: 'Walls', locallyCreatedAt: created },
    ]);
    // Deleted records count as unsynced too, so that their deletion can be uploaded. The undated
    // folder and the other owner's are missing.
    expect(uuidsOf(await paletteStore.getAllUnsynced())).toEqual(['gone', 'walls']);
    const items = await paletteItemStore.getAllUnsynced();
    // The scanned item has no name of its own and answers with the translated default. The one
    // with damaged JSON was dropped without stopping the rest.
    expect(items.map((saved) => [saved.uuid, saved.name(), saved.selectedColor().labColor().L])).toEqual([
      ['scanned', 'Gescannte Farbe', 50],
      ['named', 'Door', 50],
    ]);
    const [scan] = await scanStore.getAllUnsynced();
    expect([scan.uuid, scan.locallyCreatedAt, scan.colorReading.raw_color]).toEqual([
      'scan',
      created,
      [1, 2, 3],
    ]);
    // Batch 99 comes from the stored conversions, and 95 is the batch of the reading itself.
    expect(scan.batchedLabs().map(({ batch, L }) => [batch, L])).toEqual([
      ['99', 50],
      ['95', 50],
    ]);
    expect(await inspectionStore.getAllUnsynced()).toMatchObject([
      { uuid: 'compared', deltaE: { type: 'de_2000', result: 1.5 } },
    ]);

    // With the flag gone the import reads everything again. The folder is still stored as deleted,
    // so it must not come back.
    await paletteStore.markAsDeleted(await paletteStore.getAll());
    await keyValue.remove(`${email}-leg-mig-completed`);
    await start(email);
    expect(await paletteStore.getCount()).toBe(0);
    expect(await isDone(email)).toBe(true);

    // If the import ran again, it would ask isStored and fail. That this start succeeds shows that
    // the flag ended it early.
    jest.spyOn(DataStore.scanStore, 'isStored').mockRejectedValue(new Error('asked again'));
    await start(email);
  });
});

it('goes on after a failure, and has the next start bring the rest', async () => {
  const email = 'full@example.com';
  const legacy = androidData(email);
  // Has no folders or items at all, and its comparisons throw as soon as they are asked for.
  const unanswered = {
    chroma_readings: legacy.chroma_readings,
    get inspections(): never {
      throw new Error('no answer');
    },
  };
  setHost({ os: 'android', legacy: unanswered });
  await expect(start(email)).rejects.toThrow('no answer');
  // The scan was kept although a later list failed, and without the flag the next start tries
  // again.
  expect([await DataStore.scanStore.getCount(), await isDone(email)]).toEqual([1, false]);

  setHost({ os: 'android', legacy });
  // Fails one insert only. The unmeasured comparison never gets as far as the store, so it is the
  // good one that is hit.
  jest.spyOn(DataStore.inspectionStore, 'insert').mockRejectedValueOnce(new Error('disk is full'));
  await expect(start(email)).rejects.toThrow('disk is full');
  expect(await isDone(email)).toBe(false);

  // The scan is already stored and is passed over; the comparison that failed before is now
  // written.
  await start(email);
  expect([await DataStore.inspectionStore.getCount(), await isDone(email)]).toEqual([1, true]);
});

it('ends with its account', async () => {
  const email = 'left@example.com';
  const legacy = {
    // Another session begins while the first list is being fetched, as when the user leaves the
    // account at that moment.
    get palettes() {
      beginSession();
      return iosData().palettes;
    },
  };
  setHost({ os: 'ios', legacy });
  // The start ends without an error, but nothing was written and no flag set, so the account can
  // still get its records later.
  await start(email);
  expect([await DataStore.paletteStore.getCount(), await isDone(email)]).toEqual([0, false]);
});
