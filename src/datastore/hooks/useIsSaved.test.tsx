/*
 * Checks through a real database which colour items useIsSaved marks, rendered within
 * PaletteDataProvider. The tests share one folder, and items saved by one test stay for the next,
 * so the expected marks depend on uuids and codes that don't collide.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { themeManager } from '@/theme/themeManager';
import { DataStore } from '../DataStore';
import { Palette } from '../records/Palette';
import { PaletteItem } from '../records/PaletteItem';
import { PaletteDataProvider } from './PaletteDataProvider';
import { useIsSaved } from './useIsSaved';

joinApp();
provideTestEnvironment();

const folder = new Palette({ uuid: 'kitchen' });
/**
 * The item gets the folder's uuid before it is written, as a mark depends on the folder that holds
 * it.
 */
const save = (item: PaletteItem) =>
  act(() => DataStore.paletteItemStore.insert(Object.assign(item, { paletteID: folder.uuid })));

beforeAll(async () => {
  await DataStore.startAndInit('saved');
  await DataStore.paletteStore.insert(folder);
});
// Also puts back the replaced isPelmont, which would otherwise change how products are matched
// afterwards.
afterEach(() => jest.restoreAllMocks());
afterAll(() => DataStore.closeDB());

const productOf = (uuid: string, code: string) =>
  Product.fromAppDataJSON({ uuid, attrs: [{ Name: code }, { Code: code }, { Vendor: 'Acme' }] });

/**
 * Calls the hook once for each item in one component. The items stay the same between renders, so
 * the number and order of hook calls do too.
 */
const watch = async (...items: unknown[]) =>
  (await renderHook(() => items.map(useIsSaved), { wrapper: PaletteDataProvider })).result;

it('marks products and scans as long as a folder holds them', async () => {
  const product = productOf('p1', 'A1');
  const scan = new Scan({ _id: 's1', ...ColorReading.fromJSON(colorZephor3Scan).toAppDataJSON() });
  // The last product shares the code A1 with the first but has another uuid, so it must stay
  // unmarked when the first is saved.
  const marks = await watch(product.asWrapper(), scan, scan.colorReading, productOf('p2', 'A1'));
  expect(marks.current).toEqual([false, false, false, false]);

  await save(PaletteItem.fromProduct({ product }));
  await save(PaletteItem.fromScan({ scan }));
  await waitFor(() => expect(marks.current).toEqual([true, true, true, false]));
  // Deleting the folder is enough to clear the marks, though the test doesn't delete the items
  // themselves.
  await act(() => DataStore.paletteStore.markAsDeleted([folder]));
  await waitFor(() => expect(marks.current).toEqual([false, false, false, false]));
  // The next test saves into the same folder, so it has to count as present again.
  await DataStore.paletteStore.insertOrReplace(Object.assign(folder, { isDeleted: false }));
});

it('knows a Pelmont product by its vendor and first code', async () => {
  jest.replaceProperty(themeManager, 'isPelmont', true);
  provideTestEnvironment({ theme: { name: 'pelmont', colors: { primary: { content: '' } }, options: {} } });
  await save(PaletteItem.fromProduct({ product: productOf('old uuid', 'A1 • B1') }));
  // Saved is "A1 • B1" under another uuid. "A1" and "A1 • C1" share its first code and are marked;
  // "B1" is only its second code and is not.
  const marks = await watch(...['A1', 'A1 • C1', 'B1'].map((code) => productOf('new uuid', code)));
  await waitFor(() => expect(marks.current).toEqual([true, true, false]));
});

it('fails outside its provider', async () => {
  // React logs an error thrown while rendering, which would clutter the output of a test that
  // expects it.
  jest.spyOn(console, 'error').mockImplementation();
  await expect(renderHook(() => useIsSaved(null))).rejects.toThrow('within a PaletteDataProvider');
});
