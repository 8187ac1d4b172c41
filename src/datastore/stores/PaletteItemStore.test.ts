/*
 * Runs the store of saved colours on a test database, together with the stores of folders and
 * scans whose rows its queries read. Before each test the database gets a live folder, "kitchen",
 * and a deleted one, "gone", and the list of events is emptied. The tests then write through the
 * stores and compare what is read back, what waits for upload and what was announced.
 */
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { toUnix } from '@/datastore/codec/recordTimes';
import type { Database } from '@/platform/database/types';
import { Palette } from '../records/Palette';
import { PaletteItem } from '../records/PaletteItem';
import { openTestDatabase } from '../testing/openTestDatabase';
import { PaletteItemStore } from './PaletteItemStore';
import { PaletteStore } from './PaletteStore';
import { ScanStore } from './ScanStore';

joinApp();
provideTestEnvironment();

let db: Database;
let store: PaletteItemStore;
let palettes: PaletteStore;
let events: unknown[][];

beforeEach(async () => {
  const opened = await openTestDatabase();
  ({ db, events } = opened);
  store = new PaletteItemStore(db, opened.emitter);
  palettes = new PaletteStore(db, opened.emitter);
  await palettes.bulkInsertOrReplace([
    new Palette({ uuid: 'kitchen', isSynced: true }),
    new Palette({ uuid: 'gone', isSynced: true, isDeleted: true }),
  ]);
  // Emptied in place, as the emitter's helper records into this same array. What the setup
  // announced doesn't count.
  events.length = 0;
});
afterEach(() => {
  // Otherwise the clock that one test sets would stand still in the next.
  jest.restoreAllMocks();
  return db.close();
});

const uuidsOf = (records: readonly { uuid: string }[]) => records.map(({ uuid }) => uuid);

const productOf = (uuid: string, ...attributes: [string, string][]) =>
  Product.fromAppDataJSON({ uuid, attrs: attributes.map(([key, value]) => ({ [key]: value })) });

/**
 * Without `paletteID` among the fields, an item lands in the live folder.
 */
const item = (uuid: string, fields: object = {}) =>
  new PaletteItem({ uuid, paletteID: 'kitchen', ...fields });

it('announces the folder of a new item, but uploads only the item', async () => {
  const before = (await palettes.getByID('kitchen'))?.locallyUpdatedAt;
  // Folder times are stored in whole seconds. Without the jump, the new time could equal the old
  // one.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000);
  await store.insert(item('a', { isSynced: true }));
  // The item goes up although it came marked as synced. The folder gets a new time but stays
  // synced.
  expect([uuidsOf(await store.getAllUnsynced()), await palettes.getAllUnsynced()]).toEqual([['a'], []]);
  expect((await palettes.getByID('kitchen'))?.locallyUpdatedAt).not.toBe(before);
  expect(events).toEqual([
    ['palette_updated', 'kitchen', 'local'],
    ['palette_item_added_or_removed', 'kitchen'],
  ]);

  // A folder that is being uploaded doesn't go up once more.
  await palettes.insertOrReplace(new Palette({ uuid: 'kitchen', name: 'Walls' }));
  const [folder] = await palettes.getAllUnsynced();
  // This write reaches the folder between its reading and its marking. It leaves the time of an
  // unsynced folder alone and doesn't name the folder among the written rows, so the pair of uuid
  // and time read above still matches and the folder is marked as synced.
  await store.insertOrReplace(item('a'));
  const read = [{ uuid: folder.uuid, locallyUpdatedAtUnix: toUnix(folder.locallyUpdatedAt) }];
  await palettes.bulkMarkAsSynced('Palettes', read);
  expect(await palettes.getAllUnsynced()).toEqual([]);

  events.length = 0;
  // The uuid is taken, so the write fails before anything is announced.
  await expect(store.insert(item('a'))).rejects.toThrow();
  expect(events).toEqual([]);
});

it('keeps its time and its place in the folder when it is edited', async () => {
  // The column holds 1704067200, the whole second. The .600 comes back from the JSON, which is
  // used because it rounds down to the same second.
  const locallyCreatedAt = '2024-01-01T00:00:00.600Z';
  // With equal times, the order must rest on something that an edit leaves alone.
  const saved = ['a', 'b', 'c'].map((uuid) => item(uuid, { locallyCreatedAt }));
  await store.bulkInsertOrReplace(saved);
  const before = uuidsOf(await store.getAllByPaletteID({ paletteID: 'kitchen' }));
  await store.insertOrReplace(saved[0]);
  expect((await store.getByID('a'))?.locallyCreatedAt).toBe(locallyCreatedAt);
  expect(uuidsOf(await store.getAllByPaletteID({ paletteID: 'kitchen' }))).toEqual(before);
  expect(await store.getUUIDsByPaletteID({ paletteID: 'kitchen', skip: 1 })).toEqual(before.slice(1));
});

it('lists the colors of all folders as they were saved, in pages of any size', async () => {
  const at = (second: number) => `2024-01-01T00:00:0${second}.000Z`;
  // "a" and "c" go to "kitchen", "b" and "d" to "bath", which has no row of its own: this list
  // doesn't ask about the folder.
  await store.bulkInsertOrReplace([
    ...['a', 'b', 'c', 'd'].map((uuid, index) =>
      item(uuid, { locallyCreatedAt: at(1), paletteID: index % 2 ? 'bath' : 'kitchen' }),
    ),
    item('latest', { locallyCreatedAt: at(2) }),
    item('deleted', { locallyCreatedAt: at(3), isDeleted: true }),
  ]);
  const expected = ['latest', 'a', 'b', 'c', 'd'];
  // Five separate queries for one row each. If the order of equal times could vary between them, a
  // colour would come twice and another be missing.
  const pages = await Promise.all(expected.map((_, skip) => store.getAll({ skip, take: 1 })));
  expect(uuidsOf(pages.flat())).toEqual(expected);
  expect(uuidsOf(await store.getAll({ take: 1000 }))).toEqual(expected);
});

it('takes name and job of a scan from the saved scan', async () => {
  const scans = new ScanStore(db);
  const scan = new Scan({ _id: 's1', ...ColorReading.fromJSON(colorZephor3Scan).toAppDataJSON() });
  const saved = PaletteItem.fromScan({ scan, paletteID: 'kitchen' });
  Object.assign(saved, { itemName: 'old', extra_data: { own: 1, job_name: 'old' } });
  await store.insert(saved);
  // The scan isn't stored yet, so the item's own texts count.
  expect((await store.getByID(saved.uuid))?.itemName).toBe('old');

  Object.assign(scan.colorReading.extra_data, { color_name: 'Mustard', job_name: 'J1' });
  await scans.insertOrReplace(scan);
  const [read] = await store.getByScanUUID('s1');
  // The scan's texts win, while `own`, which the scan doesn't have, stays.
  expect(read).toMatchObject({ itemName: 'Mustard', jobName: 'J1', extra_data: { own: 1 } });

  // Unreadable JSON counts as no scan. The item's own text shows again, since reading it with the
  // scan's texts never wrote them to its row.
  await db.run("UPDATE Scans SET json = '{'");
  expect((await store.getByID(saved.uuid))?.itemName).toBe('old');
});

describe('product codes', () => {
  // Neither the case of the keys nor their order matters: "Code" before "Vendor" still gives
  // "V.C".
  it.each<[string, [string, string][], string | null]>([
    [
      'vendor and code',
      [
        ['Code', 'C'],
        ['Vendor', 'V'],
      ],
      'V.C',
    ],
    [
      'the first of brand and vendor',
      [
        ['Brand', 'B'],
        ['vendor', 'V'],
        ['code', 'C'],
      ],
      'B.C',
    ],
    ['the code alone', [['CODE', 'C']], 'C'],
    ['nothing without a code', [['vendor', 'V']], null],
  ])('are made of %s', async (_, attributes, expected) => {
    await store.insert(PaletteItem.fromProduct({ product: productOf('p', ...attributes) }));
    const { rows } = await db.run('SELECT product_code FROM PaletteItems');
    expect(rows).toEqual([{ product_code: expected }]);
  });

  it('find a product of several codes by its first', async () => {
    const save = (uuid: string, code: string) =>
      store.insert(item(uuid, { product: productOf(uuid, ['code', code]).toAppDataJSON() }));
    await save('one', 'A');
    // Stored whole, and found because "A • B" lies between "A • " and "A •!". "AB" lies beyond
    // that range, as "B" sorts after the space.
    await save('several', 'A • B');
    await save('other', 'AB');
    // "A • C" is cut to "A" before the search, so it finds the same two although neither has the
    // code C.
    for (const code of ['A', 'A • C']) {
      expect(uuidsOf(await store.getByProductCode(code)).sort()).toEqual(['one', 'several']);
      expect(await store.getPaletteUUIDsByProductCode(code)).toEqual(['kitchen', 'kitchen']);
    }
    events.length = 0;
    // Nothing matches in that folder, so nothing is deleted or announced.
    await store.markProductCodeItemsAsDeletedInPalette('A', 'elsewhere');
    expect([events, await store.existsWithProductCode('A')]).toEqual([[], true]);
    await store.markProductCodeItemsAsDeletedInPalette('A', 'kitchen');
    // Two items are deleted, but the folder is announced once.
    expect(events).toEqual([['palette_item_added_or_removed', 'kitchen']]);
    expect([await store.existsWithProductCode('A'), await store.getCountByPaletteID('kitchen')]).toEqual([
      false,
      1,
    ]);
  });
});

it('counts nothing as saved whose folder is deleted', async () => {
  const product = productOf('p').toAppDataJSON();
  // The item itself is live; its folder isn't.
  await store.insert(item('a', { product, paletteID: 'gone' }));
  expect([await store.getAllUniqueProductUUIDs(), await store.getPaletteUUIDsByProductUUID('p')]).toEqual([
    [],
    [],
  ]);
  // Looking up the items of a product asks only whether the item is live.
  expect(uuidsOf(await store.getByProductUUID('p'))).toEqual(['a']);
  await store.insert(item('b', { product }));
  // Both items have the product, but it is listed once, on account of the one in "kitchen".
  expect(await store.getAllUniqueProductUUIDs()).toEqual(['p']);
});

it('knows which pictures have no address yet', async () => {
  const localFileName = '/a.jpg';
  // "synced" has an empty address, which counts as none. Its record has gone up, yet its picture
  // is still due. "color" has no picture at all.
  await store.bulkInsertOrReplace([
    item('new', { image: { localFileName } }),
    item('synced', { image: { localFileName, url: '' }, isSynced: true }),
    item('deleted', { image: { localFileName }, isDeleted: true }),
    item('uploaded', { image: { url: 'https://pictures/a.jpg' } }),
    item('color', { webColor: { L: 50, a: 0, b: 0 } }),
  ]);
  expect(uuidsOf(await store.getAllWithUnsyncedImages())).toEqual(['new', 'synced']);
});
