/*
 * Checks how the helper fills formats, which naming rule it falls back to and how it recognises
 * vendors. Its providers are plain objects whose attributes have only k and v, so lookups must
 * work without kt and vt.
 */
import { ProductAttributeHelper } from './ProductAttributeHelper';

const helperOf = (values: Record<string, string>, title?: string) =>
  new ProductAttributeHelper({
    attributes: () => Object.entries(values).map(([k, v]) => ({ k, v })),
    title: () => title,
  });
const book = 'CORVANE® Book';

// In the row ending in "Acme C1." the missing brand takes both separators with it and one blank
// joins the rest, while the full stop stays because the last key has a value.
it.each([
  ['plain key', 'code', 'C1'],
  ['all values', '{vendor} • {collection}', 'Acme • Spring'],
  ['the only value without the separator', '{brand} • {collection}', 'Spring'],
  ['no value', '{brand}/{category}', null],
  ['two of three values', '{vendor} • {brand} / {code}.', 'Acme C1.'],
  ['two of three values, the first missing', '[{brand}] {vendor}, {code}', 'Acme, C1'],
])('fills a format with %s', (_, format, expected) => {
  const helper = helperOf({ code: 'C1', vendor: 'Acme', collection: 'Spring' });
  expect(helper.processFormatString(format)).toBe(expected);
});

// The columns are attributes, title of the item, formats and expected lines. In the second row the
// format "brand" finds nothing, so the default lines take over. In the Corvane row the code
// precedes the name and the book replaces the collection.
it.each<[string, Record<string, string>, string | undefined, (string | null)[] | undefined, string[]]>([
  [
    'its own formats, without repeats',
    { name: 'Sun', code: 'Sun' },
    undefined,
    ['code', null, 'name'],
    ['Sun'],
  ],
  [
    'name, code and origin',
    { name: 'Sun', code: 'C1', vendor: 'Acme' },
    undefined,
    ['brand'],
    ['Sun', 'C1', 'Acme'],
  ],
  [
    'a Corvane book',
    { name: 'Sun', code: 'C1', vendor: 'Corvane', [book]: 'Solid' },
    undefined,
    undefined,
    ['C1', 'Sun', 'Solid'],
  ],
  ['the title of the item', { sheen: 'Matt' }, 'Scanned Color', undefined, ['Scanned Color']],
  ['a general word', {}, undefined, undefined, ['Product']],
])('names an item by %s', (_, values, title, formats, expected) => {
  expect(helperOf(values, title).displayStrings(formats)).toEqual(expected);
});

it('tells the vendor of a product', () => {
  // All four share the collection "Designer", so only the vendor can make the difference in the
  // last check.
  const vendors = ['Corvane Inc', 'RAL Color', 'Orvik AB', 'Pelmont-Oster'].map((vendor) =>
    helperOf({ vendor, collection: 'Designer' }),
  );
  expect(vendors.map((it) => it.isCorvaneProduct())).toEqual([true, false, false, false]);
  expect(vendors.map((it) => it.isRALProduct())).toEqual([false, true, false, false]);
  expect(vendors.map((it) => it.isOrvikProduct())).toEqual([false, false, true, false]);
  expect(vendors.map((it) => it.isPelmontVerdaneProduct())).toEqual([false, false, false, true]);
});
