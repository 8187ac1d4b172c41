/*
 * Filters two sections of packages by various queries and compares the ids that are left, grouped
 * by section. A section without a match disappears, so `zzz` expects `[]` and not `[[], []]`.
 */
import { filterPackages } from './filterPackages';

const paints = {
  id: 1,
  package_id: 10,
  package_name: 'Wall Paints',
  brand_name: 'Alpha',
  is_platform_default: true,
  theme: { customer_name: 'Quillet' },
};
const own = { ...paints, is_platform_default: false, theme: {} };
const sections = [
  { key: 'platform-subs', data: [paints] },
  {
    key: 'other-subs',
    data: [
      { ...own, id: 2, package_name: 'House', tags: ['Interior', 'Exterior'] },
      { ...own, id: 3, package_name: 'Shop', tags: ['Other'] },
    ],
  },
];
/**
 * The cast gets null names past the types. An empty query must still keep such a package, since
 * null is searched as an empty text.
 */
const nameless = [
  { key: 'platform-subs', data: [{ ...paints, id: 4, package_name: null, theme: { customer_name: null } }] },
] as never;

// Packages 2 and 3 share the brand Alpha, yet `alpha` finds only 3: the tags of 2 take the brand's
// place in its subtitle.
it.each<[string, string, number[][], typeof sections?]>([
  ['no query', '  ', [[1], [2, 3]]],
  ['name, whatever its case', ' wall ', [[1]]],
  ['customer', 'quill', [[1]]],
  ['tags', 'interior,ext', [[2]]],
  ['brand only where tags say nothing', 'alpha', [[3]]],
  ['nothing', 'zzz', []],
  ['no query, though the service gives no names', '', [[4]], nameless],
])('finds packages by %s', (_, query, expected, given = sections) =>
  expect(filterPackages(given, query).map(({ data }) => data.map(({ id }) => id))).toEqual(expected),
);
