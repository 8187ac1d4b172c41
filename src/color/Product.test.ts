/*
 * Checks how a Product names itself, merges its filters, survives its saved form and behaves
 * without colours. The products are built through fromJSON or fromAppDataJSON, so the reading code
 * is exercised along with the methods under test.
 */
import { Product } from './Product';
import { provideTestEnvironment } from './testing/provideTestEnvironment';

const attribute = (k: string, v: string, vt = v) => ({ k, kt: k, v, vt });
/**
 * The rest is spread last, so a test can replace product_attributes as a whole.
 */
const productOf = (values: Record<string, string>, rest: object = {}) =>
  Product.fromJSON({
    uuid: 'p1',
    product_attributes: Object.entries(values).map(([key, value]) => attribute(key, value)),
    ...rest,
  });
const yellow = { d50L: 72.97, d50a: 7.86, d50b: 66.58, illuminant: 'D50', observer: '2°' };

beforeEach(() => provideTestEnvironment());

// The expected columns are title, code, lines and short name. A code equal to the name counts as
// no code, and a code alone serves as title but not as short name.
it.each([
  ['equal name and code', { name: 'Sun', code: 'Sun' }, 'Sun', null, ['Sun'], 'Sun'],
  ['only a code', { code: 'Y1' }, 'Y1', 'Y1', ['Y1'], 'Product'],
  ['neither', { vendor: 'Acme' }, 'Product', null, [], 'Product'],
  ['a name under its other key', { colour_name: 'Sun', code: 'Y1' }, 'Sun', 'Y1', ['Sun', 'Y1'], 'Sun'],
])('names a product with %s', (_, values, title, code, lines, shortName) => {
  const product = productOf(values);
  expect([product.title(), product.code(), product.multiLineTitle(), product.shortName()]).toEqual([
    title,
    code,
    lines,
    shortName,
  ]);
});

// Thirty characters stay whole, and from the 31st on an ellipsis takes over. In the last row the
// thirtieth character falls inside the address, so the cut moves to the end of the address.
it.each([
  ['a'.repeat(30), 'a'.repeat(30)],
  ['a'.repeat(31), `${'a'.repeat(30)}…`],
  [
    'Colour of the year at https://acme.example/sun and more',
    'Colour of the year at https://acme.example/sun…',
  ],
])('shortens the name %s', (name, expected) => {
  expect(productOf({ name }).shortName()).toBe(expected);
});

it('shows filters that no attribute shows, joined by key', () => {
  const product = productOf(
    { vendor: 'Acme', sort_order: '7' },
    { filters: [attribute('finish', 'Matt'), attribute('Vendor', 'Acme'), attribute('Finish', 'Gloss')] },
  );
  // "Vendor" drops out because the attribute "vendor" matches it in lower case; "finish" and
  // "Finish" merge under the spelling that came first.
  expect(product.displayableFilters()).toMatchObject([{ k: 'finish', v: 'Matt, Gloss', vt: 'Matt, Gloss' }]);
  expect(product.valForAttr('sort_order')).toBeUndefined();
  expect(product.displayStrings()).toEqual(['Acme']);
});

it('keeps names, values and colours through its saved form', () => {
  const product = productOf(
    {},
    {
      product_attributes: [
        { k: 'colour_name', kt: 'Colour Name', v: 'red', vt: 'Red' },
        { k: 'code', v: 'R 1' },
      ],
      colors: [{ hex: '#d8ac2c', lab: yellow, name: 'Front' }],
      imgs: [{ main: 'https://acme.example/red.png' }],
    },
  );
  const saved = JSON.parse(JSON.stringify(product.toAppDataJSON()));
  expect(saved).toMatchObject({ hex: '#d8ac2c', attrs: [{ 'Colour Name': 'Red' }, { code: 'R 1' }] });
  expect(saved).not.toHaveProperty('filters');

  const read = Product.fromAppDataJSON(saved);
  expect([read.name(), read.code(), read.images()]).toEqual(['Red', 'R 1', ['https://acme.example/red.png']]);
  // The first product had no filter list and saved none. Reading the saved form yields an empty
  // list, which the second save writes out.
  expect(JSON.parse(JSON.stringify(read.toAppDataJSON()))).toEqual({ ...saved, filters: [] });
});

it('has no colour to offer when the library gives none', () => {
  const product = productOf({});
  expect([product.selectedColor(), product.toColorSearchTerm(0)]).toEqual([null, undefined]);
  expect(product.toAppDataJSON()).not.toHaveProperty('hex');
  expect(product.asWrapper().selectedColor()).toBeUndefined();
});

it('falls back to the first colour of a search term', () => {
  const product = productOf({}, { colors: [{ name: 'Front' }, { name: 'Back' }] });
  // Index 5 does not exist and gives the first colour, index 1 gives the second; together they
  // equal the list of colours.
  expect([5, 1].map((index) => product.toColorSearchTerm(index))).toEqual(product.colors());
});
