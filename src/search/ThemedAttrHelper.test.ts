/*
 * Checks which lines name a product or a scan in each edition. A case builds a product from plain
 * key-value pairs, switches on at most one edition flag of the shared theme manager and compares
 * the lines, their order included. The flags are restored after each test, so that no case runs in
 * the edition of the one before.
 */
import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { themeManager } from '@/theme/themeManager';
import { ThemedAttrHelper } from './ThemedAttrHelper';

provideTestEnvironment();

const productOf = (values: Record<string, string>) =>
  Product.fromJSON({ uuid: 'p', product_attributes: Object.entries(values).map(([k, v]) => ({ k, v })) });

afterEach(() => jest.restoreAllMocks());

// In the steel case, 'Standard' is dropped as an availability and 'X' as a reference, since it
// starts with neither RAL nor BS; that leaves three of five values.
it.each<['isMirvo' | 'isPelmont' | undefined, string, Record<string, string>, string[]]>([
  [
    'isPelmont',
    'all codes, and designer collections',
    { name: 'Sun', code: 'PO 1,PO 2', collection: 'Vandrel,Designer Color' },
    ['Sun', 'PO 1 • PO 2', 'Designer Color • Vandrel'],
  ],
  ['isPelmont', 'no other collection', { name: 'Sun', code: 'PO 1', collection: 'Vandrel' }, ['Sun', 'PO 1']],
  [
    'isMirvo',
    'a standard colour',
    { vendor: 'RAL', code: '7016', name: 'Grey', collection: 'K5' },
    ['7016', 'Grey', 'K5'],
  ],
  [
    'isMirvo',
    'steel with its references',
    {
      'Colour name': 'Grey',
      product: 'Plendor',
      'colour availability': 'Standard',
      'colour ref 1': 'RAL 7016',
      'colour ref 2': 'X',
    },
    ['Grey', 'Plendor', 'RAL 7016'],
  ],
  [undefined, 'the usual lines', { name: 'Sun', vendor: 'V', collection: 'C' }, ['Sun', 'V • C']],
])('names in the edition %s %s', (edition, _, values, expected) => {
  if (edition) jest.replaceProperty(themeManager, edition, true);
  expect(new ThemedAttrHelper(productOf(values)).displayStringsWithSubscription(null)).toEqual(expected);
});

it('gives a scan one line everywhere', () => {
  // With an edition switched on, this also shows that the check for a scan comes before the one
  // for the edition.
  jest.replaceProperty(themeManager, 'isMirvo', true);
  const helper = new ThemedAttrHelper(new ColorReading({ model: '4.0' }));
  expect(helper.displayStringsWithSubscription(null)).toHaveLength(1);
});
