/*
 * Checks which filters narrowFilters leaves after a selection, on a small index in memory, so no
 * database is needed.
 */
import { type FilterIndex, narrowFilters } from './filterIndex';

const filter = (k: string, v: string) => ({ k, v, kt: null, vt: null });

/**
 * The numbers are places in the list of filters: product [0, 3] is "Brand: Alpha" with "finish:
 * Gloss".
 */
const index: FilterIndex = {
  has_inspirations: true,
  filters: [
    filter('Brand', 'Alpha'),
    filter('brand', 'Alpha'),
    filter('brand', 'Beta'),
    filter('finish', 'Gloss'),
    filter('finish', 'Matte'),
    filter('room', 'Hall'),
  ],
  products: [
    [0, 3],
    [1, 4],
    [2, 4],
  ],
  inspirations: [[5]],
};

// With Alpha and Matte, [1, 4] passes and gives both. [0, 3] misses only the finish and gives
// Gloss; [2, 4] misses only the brand and gives Beta.
it.each([
  ['nothing selected', 'products', [], 'Alpha Alpha Beta Gloss Matte'],
  ['both spellings of a key', 'products', [['BRAND', 'alpha']], 'Alpha Alpha Beta Gloss Matte'],
  [
    'alternatives of one key',
    'products',
    [
      ['brand', 'Alpha'],
      ['brand', 'Beta'],
    ],
    'Alpha Alpha Beta Gloss Matte',
  ],
  [
    'two keys',
    'products',
    [
      ['brand', 'Alpha'],
      ['finish', 'Matte'],
    ],
    'Alpha Beta Gloss Matte',
  ],
  [
    'two brands and a finish of one',
    'products',
    [
      ['brand', 'Alpha'],
      ['brand', 'Beta'],
      ['finish', 'Gloss'],
    ],
    'Alpha Gloss Matte',
  ],
  ['an unknown value', 'products', [['brand', 'Omega']], 'Alpha Alpha Beta'],
  ['inspirations', 'inspirations', [], 'Hall'],
] as const)('leaves the filters of what passes: %s', (_, kind, selected, expected) => {
  const available = narrowFilters(
    index,
    kind,
    selected.map(([k, v]) => ({ k, v })),
  );
  expect(available.map(({ v }) => v).join(' ')).toBe(expected);
});
