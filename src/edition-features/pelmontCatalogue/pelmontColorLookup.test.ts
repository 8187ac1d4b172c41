import { CurrentUser } from '@/account/CurrentUser';
import { Product } from '@/color/Product';
import { ProductSearch } from '@/search/ProductSearch';
import { ProductManager } from '@/search/packages/ProductManager';
import type { PelmontColor } from './loadCatalogue';
import { pelmontProductAttrs } from './pelmontAttributes';
import { pelmontColorLookup } from './pelmontColorLookup';

const color = (colorNumber: string, fields: Partial<PelmontColor> = {}): PelmontColor => ({
  id: `id ${colorNumber}`,
  colorNumber,
  name: `Color ${colorNumber}`,
  ignore: false,
  isInterior: true,
  isExterior: true,
  lrv: 50,
  red: 0,
  green: 0,
  blue: 0,
  similarColors: [],
  ...fields,
});

const mockCatalogue = [
  color('1000', { storeStripLocator: '12-C3' }),
  color('1001', {
    coordinatingColors: { coord1ColorId: 'id 1003', coord2ColorId: 'id 9', whiteColorId: 'id 1000' },
  }),
  color('1002', { storeStripLocator: '12-C2', ignore: true }),
  color('1003', { storeStripLocator: '12-C1' }),
  color('1004', { storeStripLocator: '2-C1' }),
];
jest.mock('./loadCatalogue', () => ({ loadCatalogue: async () => mockCatalogue }));

const paint = (code: string, name = 'Unheard of', vendor = '') =>
  Product.fromJSON({
    uuid: code,
    product_attributes: [
      { k: 'code', v: code },
      { k: 'name', v: name },
      ...(vendor ? [{ k: 'vendor', v: vendor }] : []),
    ],
  }).asWrapper();

/** A search for a color finds all of these codes. */
const packageCodes = ['XY 1', 'PO 1001', 'PO 1000', 'PO 1003'];
beforeEach(() => {
  jest.spyOn(ProductSearch.prototype, 'search').mockImplementation(async function (this: ProductSearch) {
    const results = packageCodes
      .filter((code) => !this.text_term || code === this.text_term)
      .map((code) => ({ productWithSelectedColor: paint(code) }));
    return { count: results.length, results, all_results: results };
  });
});

const codesOf = (results: Awaited<ReturnType<typeof pelmontColorLookup.fetchSimilarColors>> = []) =>
  results.map(({ productWithSelectedColor }) => productWithSelectedColor.product.code());

it.each([
  ['PO 1000', '1000'],
  ['PO1000', '1000'],
  ['PO 1000, DC 1000', '1000'],
  ['DC 1000, PO 1000', undefined],
  ['PO 1002', undefined],
])('finds the color of the code "%s"', async (code, colorNumber) => {
  const found = await pelmontColorLookup.fetchPelmontColor({ wrapper: paint(code) });
  expect(found?.colorNumber).toBe(colorNumber);
});

it('goes by the closest color of the firm for the paint of another', async () => {
  const found = await pelmontColorLookup.fetchCoordinatingColors({ wrapper: paint('XY 2') });
  expect(codesOf(found)).toEqual(['PO 1003', 'PO 1000']);
});

it('says that the library is missing, so that it can be offered', async () => {
  CurrentUser.active_subscription = { id: 7, package_id: 70, package_name: 'Paints' };
  jest.spyOn(ProductSearch.prototype, 'search').mockRejectedValue(new Error('No library'));
  jest.spyOn(ProductManager, 'isDownloadRequired').mockResolvedValue(true);
  const found = pelmontColorLookup.fetchCoordinatingColors({ wrapper: paint('PO 1001') });
  await expect(found).rejects.toMatchObject({ code: 'missing_library' });
});

it('lists a strip of the stores in its order', async () => {
  const strip = await pelmontColorLookup.fetchColorStripColors({ wrapper: paint('PO 1000') });
  expect([strip?.colorStrip, codesOf(strip?.colors)]).toEqual(['12-C', ['PO 1003', 'PO 1000']]);
  expect(await pelmontColorLookup.fetchColorStripColors({ wrapper: paint('PO 1001') })).toBeNull();
});

it.each([
  [
    'a paint by its name where the code is another',
    'XY 1',
    'Color 1000',
    'Availability: Interior / Exterior, Locator Number: 12-C3',
  ],
  ['the line of a paint that is sold elsewhere only', 'RC 77', 'Unheard of', 'Collection: Retail Collection'],
  ['no more than the library of any other', 'XY 1', 'Unheard of', 'code: XY 1, name: Unheard of'],
])('knows %s', async (_, code, name, expected) => {
  const rows = await pelmontProductAttrs(paint(code, name));
  expect(rows.map(({ k, v }) => `${k}: ${v}`).join(', ')).toBe(expected);
});

it.each([
  ['Pelmont-Oster', '12-C3'],
  ['Azurbeck', undefined],
])('names the place in the stores for its own paints alone: %s', async (vendor, expected) => {
  const rows = await pelmontProductAttrs(paint('XY 1', 'Color 1000', vendor));
  expect(rows.find(({ k }) => k === 'Locator Number')?.v).toBe(expected);
});
