/*
 * Exercises the one shared `LibraryDataStore` on files in the documents folder. Each test starts
 * with an account of its own, so products and groups of earlier tests can't show up. Documents go
 * in through `saveProducts` as the service would send them, a user's change through `saveChange`,
 * and the results are read back as ids, products or groups. The later tests turn to the file
 * itself: closed, impossible to open, damaged, deleted or opened again.
 */
import { Alerts } from '@/app/alerts/Alerts';
import { MeasuredColor } from '@/color/MeasuredColor';
import { Lab } from '@/color-science/Lab';
import { database } from '@/platform/database';
import { files } from '@/platform/files';
import { stepBetween } from './colorSteps';
import { LibraryDataStore } from './LibraryDataStore';
import { ProductCompositionDetail } from './ProductCompositionDetail';
import { readProductGroup } from './ProductGroup';
import type { ProductQuery } from './productQuery';

const group = 'paints';

/**
 * The index serves as id and as day, so product 0 changed on 1 January and product 3 on 4 January.
 * Only product 0 has a colour, which has neither `entered_by` nor `created_at`.
 */
const toDocument = ([name, code, vendor_order]: [string, string, number], index: number) => ({
  dbid: `${index}`,
  collection_uuids: [group],
  updated_at: new Date(2026, 0, 1 + index).toISOString(),
  sorts: { name, code, vendor_order },
  composition_details: index === 0 ? [{ hex: '#123456' }] : [],
});

let account = 0;

beforeEach(async () => {
  account += 1;
  await LibraryDataStore.startAndInit(`${account}@example.com`);
});

async function saveGroup(dbid: string): Promise<void> {
  const stored = readProductGroup({ dbid, name: 'Paints', product_count: 4 });
  if (stored) await LibraryDataStore.saveProductGroup(stored);
}

// The rows are chosen so that a wrong comparison shows. As text, the orders 1, 9, 10, 11 would
// sort as 1, 10, 11, 9 and give 2, 3, 1, 0. With regard to case, 'amber' would come after 'Brick
// Red' and 'Fred'. For 'red a1*', product 2 has the code but no 'red', and product 3 has 'red' in
// its name but the code B2.
it.each<[string, Omit<ProductQuery, 'productGroupID'>, string[]]>([
  ['numbers as numbers', { sortKey: 'vendor_order' }, ['2', '0', '3', '1']],
  ['names without regard to case', { sortKey: 'name', dir: 'ascending' }, ['2', '0', '3', '1']],
  ['the latest change first', { sortKey: 'updated_at', dir: 'descending' }, ['3', '2', '1', '0']],
  ['every word in name or code', { sortKey: 'name', searchString: 'red a1*' }, ['0', '1']],
  ['signs of SQL as text', { searchString: `d'"*` }, ['3']],
  ['signs that stand for others as themselves', { searchString: '%*' }, []],
  ['what has no colour yet', { skipWithColors: true, searchString: 'red*' }, ['1', '3']],
])('finds and sorts %s', async (_, query, found) => {
  const products: [string, string, number][] = [
    ['Brick Red', 'A1', 9],
    ['red wine', 'A10', 11],
    ['amber', 'A12', 1],
    [`Fred'"s`, 'B2', 10],
  ];
  await LibraryDataStore.saveProducts(group, products.map(toDocument));
  // This product would match several of the searches, so it would turn up if the query didn't keep
  // to its group.
  await LibraryDataStore.saveProducts('others', [{ ...toDocument(['Red', 'A1', 1], 4) }]);
  expect(await LibraryDataStore.getProductIds({ productGroupID: group, ...query })).toEqual(found);
});

it('keeps a measured colour, whatever comes from the service, until it has come back', async () => {
  const document = toDocument(['Red', 'A1', 1], 0);
  await LibraryDataStore.saveProducts(group, [document]);
  // The unknown id is left out instead of leaving a gap, so the first entry is product 0.
  const [shown] = await LibraryDataStore.getProducts(['gone', '0']);
  const place = ProductCompositionDetail.NewFromLab(new Lab(), 'me');
  // The copy keeps `entered_by` and `created_at`, and so the key of the place it fills. It gets a
  // new array of measurements, which leaves `place` without any.
  const measured = place.copy();
  measured.measured_colors = [MeasuredColor.fromJSON({ model: '11.0', created_at: document.updated_at })];
  const colors = async () => {
    const [{ composition_details }] = await LibraryDataStore.getProducts(['0']);
    const isWaiting = (await LibraryDataStore.getWaitingProducts(group)).length > 0;
    return [composition_details.map(({ entered_by }) => entered_by), isWaiting];
  };
  await LibraryDataStore.saveChange(shown, stepBetween(shown.composition_details, place, measured));
  expect(await colors()).toEqual([['me', undefined], true]);

  // The service's version lacks the measured colour and has a colleague's in place of the old one.
  // The answer is true because of the colleague, and the product goes on waiting.
  const colleague = { ...document, composition_details: [{ entered_by: 'colleague' }] };
  expect(await LibraryDataStore.saveProducts(group, [colleague])).toBe(true);
  expect(await colors()).toEqual([['me', 'colleague'], true]);
  const [{ composition_details }] = await LibraryDataStore.getProducts(['0']);
  // Now the service sends back both colours, the user's own included: nothing is new from others,
  // and the product waits no longer.
  expect(await LibraryDataStore.saveProducts(group, [{ ...document, composition_details }])).toBe(false);
  expect(await colors()).toEqual([['me', 'colleague'], false]);
});

it('stores all products of an answer or none, and removes any number', async () => {
  const products = Array.from({ length: 40_000 }, (_, index) => toDocument(['Red', 'A1', index], index));
  const ids = () => LibraryDataStore.getProductIds({ productGroupID: group });
  // The empty document at the end makes the whole transaction fail, so the 80 good ones before it
  // must not stay either.
  await expect(LibraryDataStore.saveProducts(group, [...products.slice(0, 80), {}])).rejects.toThrow();
  expect(await ids()).toEqual([]);
  await LibraryDataStore.saveProducts(group, products);
  // The 39,999 ids go to the statement as one JSON text, not as a parameter each.
  await LibraryDataStore.deleteProducts(products.slice(1).map(({ dbid }) => dbid));
  expect(await ids()).toEqual(['0']);
});

it('finds nothing without its file, and fails to write', async () => {
  await LibraryDataStore.closeDatabase();
  expect(await LibraryDataStore.getAllProductGroups()).toEqual([]);
  await expect(saveGroup(group)).rejects.toThrow('not open');
});

// Reading gives an empty list in both cases, so only `isUnreadable` tells them apart.
it('tells a file that cannot be opened from one without libraries', async () => {
  const path = `${files.documents}/qp-closed@example.com.db`;
  // A folder in the place of the file makes opening fail; once it is removed, the same account can
  // start.
  await files.makeFolder(path);
  await expect(LibraryDataStore.startAndInit('closed@example.com')).rejects.toThrow();
  expect([await LibraryDataStore.getAllProductGroups(), LibraryDataStore.isUnreadable]).toEqual([[], true]);
  await files.remove(path);
  await LibraryDataStore.startAndInit('closed@example.com');
  expect(LibraryDataStore.isUnreadable).toBe(false);
});

it('begins anew when its file is damaged', async () => {
  const email = `${account}@example.com`;
  await saveGroup(group);
  await LibraryDataStore.closeDatabase();
  const path = `${files.documents}/qp-${email}.db`;
  // 4000 characters of base64 are 3000 bytes, so the file loses its beginning, SQLite's header
  // included. A multiple of four keeps the rest valid base64.
  await files.writeBase64(path, (await files.readBase64(path)).slice(4000));
  const told = jest.spyOn(Alerts.SavedDataDamaged, 'show').mockImplementation();
  await LibraryDataStore.startAndInit(email);
  expect([await LibraryDataStore.getAllProductGroups(), told.mock.calls.length]).toEqual([[], 1]);
  // Saving again shows that the new file has its tables.
  await saveGroup(group);
  expect(await LibraryDataStore.getAllProductGroups()).toHaveLength(1);
});

it('leaves nothing of a deleted account', async () => {
  const email = `${account}@example.com`;
  await saveGroup(group);
  await LibraryDataStore.deleteAccountData(email);
  // The same email leads to the same path, so a file left behind would be opened again here.
  await LibraryDataStore.startAndInit(email);
  expect(await LibraryDataStore.getAllProductGroups()).toEqual([]);
});

it('keeps what a file holds when it opens it again', async () => {
  await saveGroup(group);
  const file = await database.open(`qp-${account}@example.com.db`);
  // With `Version` emptied, the next start has to prepare a file that already has its tables and a
  // group, without losing them.
  await file.run('DELETE FROM Version');
  await file.close();
  await LibraryDataStore.closeDatabase();
  await LibraryDataStore.startAndInit(`${account}@example.com`);
  expect(await LibraryDataStore.getProductGroup(group)).toMatchObject({ name: 'Paints' });
});
