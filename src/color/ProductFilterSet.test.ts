/*
 * Checks how a ProductFilterSet picks its quick filters, follows the filter service, resets,
 * survives storage and searches. An in-memory service with simple rules takes the place of a real
 * one, so each expected list can be worked out from the fixtures. Most sets come from setOf, which
 * passes one list both as the available filters and as all filters of the library.
 */
import type { FilterDescriptor } from './FilterDescriptor';
import { type FilterService, ProductFilterSet } from './ProductFilterSet';

/**
 * The display key is the key in capitals, so a result shows which of the two was used.
 */
const filter = (k: string, v: string): FilterDescriptor => ({ k, kt: k.toUpperCase(), v, vt: v });
/**
 * The letters reach only to "l", so the count must not exceed 12.
 */
const filters = (k: string, count: number) =>
  Array.from({ length: count }, (_, index) => filter(k, `${k} ${'abcdefghijkl'[index]}`));
const values = (list: FilterDescriptor[]) => list.map(({ v }) => v);

const service: FilterService = {
  // Selecting narrows the available filters to the key of the added one; deselecting brings all of
  // them back.
  selectFilter: async (added, set) => ({
    availableFilters: set.availableFilters.filter(({ k }) => k === added.k),
    selectedFilters: [...set.selectedFilters, added],
  }),
  deselectFilter: async (removed, set) => ({
    availableFilters: set.allFilters,
    selectedFilters: set.selectedFilters.filter(({ v }) => v !== removed.v),
  }),
  // The answer repeats the request in its values, so a test can see which flag and which mode
  // arrived.
  fetchAllFilters: async ({ isInspirationFilterSet, online_mode }) => {
    const allFilters = [
      filter('category', isInspirationFilterSet ? 'Inspirations' : 'Paint'),
      filter('mode', online_mode),
    ];
    return { allFilters, availableFilters: allFilters };
  },
};

const setOf = (
  all: FilterDescriptor[],
  selectedFilters: FilterDescriptor[] = [],
  isInspirationsFilterSet = false,
) => new ProductFilterSet({ availableFilters: all, selectedFilters, isInspirationsFilterSet }, all, service);

describe('the quick filters', () => {
  const single = [filter('category', 'Paint'), filter('vendor', 'Acme')];

  // In the second row category and vendor fill the list with 11 and 4 values, and brand no longer
  // gets in; the limit falls between keys and does not cut one short. In the third, category and
  // vendor have one value each and offer no choice, so the other keys step in, base before sheen.
  // In the last, the vendor Acme gives way to the brand Acme, while Zeta stays.
  it.each<[string, FilterDescriptor[], string | undefined, (string | undefined)[]]>([
    [
      'leave out keys with one value',
      [...single, ...filters('brand', 5)],
      undefined,
      values(filters('brand', 5)),
    ],
    [
      'keep a key whole past the limit',
      [...filters('category', 11), ...filters('vendor', 4), ...filters('brand', 2)],
      undefined,
      values([...filters('category', 11), ...filters('vendor', 4)]),
    ],
    [
      'come from the other keys, by name, when the usual ones narrow nothing',
      [...single, ...filters('sheen', 2), ...filters('base', 2)],
      undefined,
      ['base a', 'base b', 'sheen a', 'sheen b'],
    ],
    [
      'stand in the order of the Mirvo ranges',
      [filter('product', 'Almanor'), filter('product', 'Other'), filter('product', 'Plendor QRF200 x')],
      'mirvo',
      ['Plendor QRF200 x', 'Almanor', 'Other'],
    ],
    [
      'show a brand instead of the vendor of the same name',
      [filter('vendor', 'Acme'), filter('vendor', 'Zeta'), filter('brand', 'Acme'), filter('brand', 'Beta')],
      undefined,
      ['Zeta', 'Acme', 'Beta'],
    ],
  ])('%s', (_, all, brand, expected) => {
    expect(values(setOf(all).quickFilters({ brand }))).toEqual(expected);
  });

  it('begin with the selection, unless told otherwise', () => {
    const sheen = filter('sheen', 'Matt');
    // Sheen has a single value and would not show by itself. It appears only because it is
    // selected and moved to the front.
    const set = setOf([...filters('brand', 2), sheen], [sheen]);
    expect(values(set.quickFilters())).toEqual(['Matt', 'brand a', 'brand b']);
    expect(values(set.quickFilters({ moveSelectedToFront: false }))).toEqual(['brand a', 'brand b']);
  });

  it('can be the vendors alone, where there are any', () => {
    const options = { showVendorFilterOnly: true };
    expect(values(setOf([...filters('vendor', 2), ...filters('brand', 2)]).quickFilters(options))).toEqual([
      'vendor a',
      'vendor b',
    ]);
    // Without any vendor the option does not empty the list; the brands show instead.
    expect(setOf(filters('brand', 2)).quickFilters(options)).toHaveLength(2);
  });

  it('leave out the category that every inspiration has', () => {
    const all = [filter('category', 'Inspirations'), filter('category', 'Kitchen')];
    // Kitchen stays although it is then the only value of its key.
    expect(values(setOf(all, [], true).quickFilters())).toEqual(['Kitchen']);
  });
});

it('takes over what the service answers to a change of the selection', async () => {
  const set = setOf([...filters('brand', 2), ...filters('vendor', 2)]);
  const [brand] = set.availableFilters;
  // The promise resolves to the same object, changed in place, so whoever holds the set sees the
  // new selection.
  expect(await set.toggleFilter(brand)).toBe(set);
  expect(values(set.availableFilters)).toEqual(['brand a', 'brand b']);
  // A copy counts as selected, so filters are compared by content and not by identity.
  expect(set.isFilterSelected({ ...brand })).toBe(true);

  await set.toggleFilter(brand);
  expect(set.selectedFilters).toEqual([]);
  expect(set.availableFilters).toHaveLength(4);
});

// The columns are the inspirations flag, the argument of reset, the filters selected afterwards
// and the mode that the service was asked for.
it.each([
  [false, false, [], 'offline'],
  [true, true, ['Inspirations'], 'online'],
])('resets to all filters (inspirations: %s)', async (isInspirations, online, selected, mode) => {
  const set = setOf(filters('brand', 2), filters('brand', 1), isInspirations);
  await set.reset(online);
  expect(values(set.selectedFilters)).toEqual(selected);
  expect(values(set.availableFilters)).toContain(mode);
  // The argument of reset applies to that fetch alone; the mode of the set stays as it was, even
  // after reset(true).
  expect(set.online_mode).toBe('offline');
});

it('survives its stored form, without keys that the library lost', () => {
  const set = setOf([...filters('brand', 2), ...filters('sheen', 1)], filters('brand', 1));
  const stored = JSON.parse(JSON.stringify(set));
  // The service is not among the stored keys, so it has to be passed in again when a set is
  // restored.
  expect(Object.keys(stored)).toEqual([
    'online_mode',
    'availableFilters',
    'selectedFilters',
    'allFilters',
    'productManager',
    'isInspirationsFilterSet',
  ]);
  expect(new ProductFilterSet(stored, stored.allFilters, service)).toEqual(set);
  // The key decides, not the value: the library now lists only "brand a", yet both stored brands
  // stay and only sheen goes.
  expect(new ProductFilterSet(stored, filters('brand', 1), service).availableFilters).toHaveLength(2);
});

it('finds filters by text and key, whatever the case', () => {
  const set = setOf(
    [filter('Brand', 'Acme'), filter('brand', 'Beta'), filter('sheen', 'Matt')],
    filters('brand', 2),
  );
  expect(values(set.availableFiltersWithSearchText('MA'))).toEqual(['Matt']);
  expect(values(set.availableFiltersForKey('BRAND'))).toEqual(['Acme', 'Beta']);
  // "Brand" and "brand" differ only in case and share one display key, which is listed once.
  expect(set.availableTranslatedFilterKeys()).toEqual(['BRAND', 'SHEEN']);
  expect(set.textForSelectedFiltersForKey('brand')).toBe('2 selected');
});
