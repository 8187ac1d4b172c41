/*
 * Checks how colours are stored in folders, with a `DataStore` opened afresh for each test. The
 * cases put items into the folders `kitchen` and `bath`, mostly through `savePaletteItem`, change
 * or delete them, and then read the stores again, so that the stored records decide and not the
 * objects in hand. They cover moving between folders, the identity by which a folder recognises a
 * colour, and how texts pass between a scan and the items made from it.
 */
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { ColorReading } from '@/color/ColorReading';
import { sourceName } from '@/color/items/sourceName';
import { Product } from '@/color/Product';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { deleteScans } from '@/components/history/records';
import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveDetails } from '@/datastore/saveDetails';
import { savedIdentityOf } from '@/datastore/savedIdentity';
import { themeManager } from '@/theme/themeManager';
import {
  deleteProductsFromPaletteByCode,
  getSavedPaletteItemByProductAndPalette,
  paletteUUIDsWith,
} from './savedCopies';
import { savePaletteItem } from './savePaletteItem';

joinApp();
provideTestEnvironment();

const kitchen = new Palette({ uuid: 'kitchen' });
const bath = new Palette({ uuid: 'bath' });

/**
 * Counts up over the whole run, also over the rows of a table, so the tests open `saving0`,
 * `saving1` and so on. With one shared name, a test could find the items of the one before.
 */
let databases = 0;
beforeEach(async () => {
  await DataStore.startAndInit(`saving${databases++}`);
  await DataStore.paletteStore.insert(kitchen);
  await DataStore.paletteStore.insert(bath);
});
// Also puts back the `isPelmont` that the table below replaces, and the `insert` that is made to
// fail.
afterEach(() => jest.restoreAllMocks());
afterAll(() => DataStore.closeDB());

const itemsOf = (palette: Palette) =>
  DataStore.paletteItemStore.getAllByPaletteID({ paletteID: palette.uuid });

/**
 * All of them are named `Sun`, on which the row about a code that is a name relies. `more`
 * replaces the default vendor, so a row that passes a brand has no vendor.
 */
const product = (uuid: string, code: string, more: object[] = [{ Vendor: 'Acme' }]) =>
  PaletteItem.fromProduct({
    product: Product.fromAppDataJSON({ uuid, attrs: [{ Name: 'Sun' }, { Code: code }, ...more] }),
  });
/**
 * Equal readings that differ in `scan_uuid` alone. The spread gives each its own `extra_data`, so
 * a test can write into it without touching the fixture or another reading.
 */
const scan = (scan_uuid: string) => {
  const reading = ColorReading.fromJSON(colorZephor3Scan);
  reading.extra_data = { ...reading.extra_data, scan_uuid };
  return reading;
};

afterAll(appTracker.flushPostHog);

describe('moving', () => {
  // Gives back the item as read from the folder, since a move starts from a stored record. The
  // creation time lies far in the past, so that a time set during the move could not pass for it.
  const stored = async () => {
    const item = product('p', 'S1');
    Object.assign(item, { itemName: 'Door', notes: 'matt', locallyCreatedAt: '2020-01-01T00:00:00.000Z' });
    await savePaletteItem({ palette: kitchen, paletteItem: item });
    return (await itemsOf(kitchen))[0];
  };

  it('makes a new item of the same age behind those of the other folder', async () => {
    const item = await stored();
    await savePaletteItem({ palette: bath, paletteItem: product('other', 'S2') });
    // The empty `itemName` stands for a name field left blank: the item is still expected under
    // its old name `Door`.
    await savePaletteItem({ palette: bath, paletteItem: item, operation: 'move', itemName: '' });
    expect(await itemsOf(kitchen)).toEqual([]);
    const moved = (await itemsOf(bath)).find(({ itemName }) => itemName === 'Door');
    // `bath` already holds one item, so the moved one belongs at 1, counted from 0.
    expect(moved).toMatchObject({ notes: 'matt', displayOrder: 1, locallyCreatedAt: item.locallyCreatedAt });
    expect(moved?.uuid).not.toBe(item.uuid);
  });

  it('loses nothing when the new folder takes no item', async () => {
    const item = await stored();
    // Set up only after `stored()`, which has to store an item itself. The old item may be deleted
    // only once the new one is in; in the other order this failure would lose the colour.
    jest.spyOn(DataStore.paletteItemStore, 'insert').mockRejectedValue(new Error('disk full'));
    const moving = savePaletteItem({ palette: bath, paletteItem: item, operation: 'move' });
    await expect(moving).rejects.toThrow('disk full');
    expect(await itemsOf(kitchen)).toHaveLength(1);
  });
});

// Columns: title, whether the theme is Pelmont, the item saved, the item looked for, and whether
// the two count as the same. `S1 • S2` and `S1` match in Pelmont through the first code, while the
// same `S1` with brand `A` on one side alone does not.
it.each<[string, boolean, PaletteItem, PaletteItem, boolean]>([
  ['a product by its uuid', false, product('p', 'S1'), product('p', 'S2'), true],
  ['not by its code', false, product('p', 'S1'), product('q', 'S1'), false],
  ['in Pelmont by its first code', true, product('p', 'S1 • S2'), product('q', 'S1'), true],
  ['in Pelmont by a code that is its name', true, product('p', 'Sun'), product('q', 'Sun'), true],
  ['in Pelmont by its brand', true, product('p', 'S1', [{ Brand: 'A' }]), product('q', 'S1'), false],
  [
    'a scan by its id',
    true,
    PaletteItem.fromScan({ scan: scan('s') }),
    PaletteItem.fromScan({ scan: scan('s') }),
    true,
  ],
])('a folder knows %s', async (_, isPelmont, saved, sought, isFound) => {
  jest.replaceProperty(themeManager, 'isPelmont', isPelmont);
  // A function, so that the identity is worked out at each call, after `isPelmont` has been
  // replaced.
  const holders = () => paletteUUIDsWith(savedIdentityOf(sought));
  await savePaletteItem({ palette: kitchen, paletteItem: saved });
  await savePaletteItem({ palette: bath, paletteItem: saved });
  expect((await holders()).sort()).toEqual(isFound ? ['bath', 'kitchen'] : []);
  expect(Boolean(await getSavedPaletteItemByProductAndPalette(sought, 'kitchen'))).toBe(isFound);
  // Takes the colour out of `kitchen` alone; the copy in `bath` has to survive.
  await deleteProductsFromPaletteByCode({ paletteItem: sought, palette: kitchen });
  expect(await holders()).toEqual(isFound ? ['bath'] : []);
});

it('keeps what is said about a saved scan with the scan and with its items', async () => {
  const kept = Scan.fromColorReading(scan('kept'));
  // Starts as synced, so that its later place among the unsynced scans can only come from
  // `saveDetails`.
  kept.isSynced = true;
  await DataStore.scanStore.insert(kept);
  await savePaletteItem({ palette: kitchen, paletteItem: PaletteItem.fromScan({ scan: kept }) });
  const [item] = await itemsOf(kitchen);
  const details = { name: 'Wall', notes: 'north', clientName: 'Smith', projectName: '', jobName: 'J1' };
  await saveDetails(item, details);
  const [renamed] = await itemsOf(kitchen);
  expect(renamed).toMatchObject({ itemName: 'Wall', notes: 'north', clientName: 'Smith', jobName: 'J1' });
  expect(await DataStore.scanStore.getAllUnsynced()).toMatchObject([{ uuid: 'kept' }]);

  // On other pages the same scan is no item. A text can be taken away there too.
  await saveDetails(kept.standardWrapper, { notes: '' });
  // An empty text clears the notes, while a field that is not passed, such as `jobName`, stays as
  // it was.
  expect((await itemsOf(kitchen))[0]).toMatchObject({ notes: '', jobName: 'J1' });

  await DataStore.scanStore.markAsDeleted([kept]);
  // `item` was read before any text was written. Saving through it must change the notes alone and
  // not bring back its own former name, even with the scan deleted.
  await saveDetails(item, { notes: 'south' });
  expect((await itemsOf(kitchen))[0]).toMatchObject({ itemName: 'Wall', notes: 'south', jobName: 'J1' });
});

it('leaves to the items of a scan what only the scan says of them', async () => {
  const kept = Scan.fromColorReading(scan('kept'));
  // Former versions wrote some texts on the scan alone, and empty ones too.
  kept.colorReading.extra_data = { ...kept.colorReading.extra_data, color_name: '', notes: 'old' };
  await DataStore.scanStore.insert(kept);
  const paletteItem = Object.assign(PaletteItem.fromScan({ scan: kept }), { itemName: 'Wall' });
  // Inserted directly, so that the item is stored just as it was built here. Its name `Wall` has
  // to win over the empty one of the scan, while the notes come from the scan.
  await DataStore.paletteItemStore.insert(Object.assign(paletteItem, { paletteID: kitchen.uuid }));
  const read = async () => (await itemsOf(kitchen))[0];
  expect(await read()).toMatchObject({ itemName: 'Wall', notes: 'old' });
  // Reading must give the same afterwards, so the notes have to reach the item before the scan is
  // out of reach.
  await deleteScans([kept]);
  expect(await read()).toMatchObject({ itemName: 'Wall', notes: 'old' });
});

it('leaves an older color the name that only its copy of the scan has', async () => {
  const reading = scan('gone');
  // No scan with this id is put into the scan store, so the name exists in the item's own copy of
  // the reading and nowhere else. Both the edit and the move have to carry it along.
  reading.extra_data.color_name = 'Wall';
  const older = PaletteItem.fromScan({ scan: reading, paletteID: kitchen.uuid });
  await DataStore.paletteItemStore.insert(older);
  await saveDetails(older, { notes: 'north' });
  const [edited] = await itemsOf(kitchen);
  await savePaletteItem({ palette: bath, paletteItem: edited, operation: 'move' });
  expect((await itemsOf(bath)).map(sourceName)).toEqual(['Wall']);
});

it('gives nobody a text of a scan that was deleted since', async () => {
  const kept = Scan.fromColorReading(scan('kept'));
  kept.colorReading.extra_data = { ...kept.colorReading.extra_data, notes: 'alarm code 1234' };
  await DataStore.scanStore.insert(kept);
  const paletteItem = PaletteItem.fromScan({ scan: kept });
  await savePaletteItem({ palette: kitchen, paletteItem });
  const [opened] = await itemsOf(kitchen);
  // Makes sure that the text did reach the item; otherwise the search at the end would prove
  // nothing.
  expect(opened.notes).toBe('alarm code 1234');
  await saveDetails(opened, { notes: '' });
  // From a page that still has the former text.
  await savePaletteItem({ palette: bath, paletteItem: opened, itemNotes: '' });
  await deleteScans([kept]);
  const shared = [...(await itemsOf(kitchen)), ...(await itemsOf(bath))];
  // Both copies must be there, or an empty list would pass the next check.
  expect(shared).toHaveLength(2);
  // Searches the whole exported record and not just `notes`, since the text could also remain in
  // the reading inside the item.
  expect(JSON.stringify(shared.map((item) => item.toAppDataJSON())).match(/alarm \w+/g)).toBeNull();
});
