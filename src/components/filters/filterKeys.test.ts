/*
 * Checks the order of the filter sections in several editions and the search for a brand name that
 * can be cut from values. The edition is set by replacing a flag on themeManager for one case.
 */
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { themeManager } from '@/theme/themeManager';
import { findBrandPrefixToStrip, sectionNames } from './filterKeys';

/**
 * The value is the same throughout, since sections depend on keys alone.
 */
const filter = (k: string, kt = k): FilterDescriptor => ({ k, kt, v: 'x' });

// Puts replaced edition flags back, or one case's edition would leak into the next.
afterEach(() => jest.restoreAllMocks());

// Each row holds a title, the edition, the keys and the expected sections. In the first, sorting
// gives brand, collection, size, vendor; then vendor moves directly before collection.
it.each<[string, 'isMirvo' | 'isColorZephor' | undefined, string[], string[]]>([
  [
    'makers above their collections',
    undefined,
    ['size', 'collection', 'vendor', 'brand'],
    ['brand', 'vendor', 'collection', 'size'],
  ],
  ['categories first', undefined, ['brand', 'category'], ['category', 'brand']],
  ['brands without their vendors', 'isColorZephor', ['vendor', 'brand', 'location'], ['brand']],
  ['vendors where there are no brands', 'isColorZephor', ['vendor', 'category'], ['vendor']],
  [
    'what buyers of steel ask for',
    'isMirvo',
    ['vendor', 'finish', 'colour category', 'product'],
    ['product', 'colour category', 'finish'],
  ],
])('lists %s', (_, edition, keys, expected) => {
  if (edition) jest.replaceProperty(themeManager, edition, true);
  expect(
    sectionNames(
      keys.map((key) => filter(key)),
      [],
    ),
  ).toEqual(expected);
});

// A prefix counts only with a space after it, so "Alphabet" does not begin with the brand "Alpha".
it.each([
  ['every value begins with the brand', ['Alpha Red', 'ALPHA Blue'], 'Alpha '],
  ['one does not', ['Alpha Red', 'Alphabet'], null],
])('takes the brand away when %s', (_, values, expected) => {
  const filters = values.map((vt) => ({ k: 'collection', v: vt, vt }));
  expect(findBrandPrefixToStrip(filters, ['Beta', 'Alpha'])).toBe(expected);
});
