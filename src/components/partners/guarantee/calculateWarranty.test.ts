/*
 * Checks single places in the tables of years and the order in which their rows are tried, with
 * steels built from plain attributes.
 */
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { calculateWarranty } from './calculateWarranty';

/**
 * The defaults keep the rows for Almanor and for anthracite from applying unless a case asks for
 * them.
 */
const steel = (product: string, category: string, availability = '', name = 'Slate') =>
  new ThemedAttrHelper({
    attributes: () =>
      Object.entries({
        Product: product,
        'Colour Category': category,
        'Colour Availability': availability,
        Name: name,
      }).map(([k, v]) => ({ k, v })),
  });

const lucenta = 'Plendor Lucenta';
const qrf = 'Plendor QRF';

// The three numbers are zone, area and application. [1, 1, 1] is position 4 + 2 + 1 = 7, the last
// in the row. "Elements metallic" fits two rows, and the earlier one gives 35, not 25.
it.each([
  ['zone 2, coastal, wall', steel(lucenta, 'Elements'), [1, 1, 1], 20],
  ['zone 1, coastal, roof', steel(lucenta, 'Elements'), [0, 1, 0], 20],
  ['zone 2, inland, roof', steel(qrf, 'Classic'), [1, 0, 0], 20],
  ['signature', steel(qrf, 'Signature'), [0, 0, 0], 40],
  ['metallic before elements', steel(lucenta, 'Elements metallic'), [0, 0, 0], 35],
  ['matt anthracite', steel(qrf, 'Matt', 'Almanor', 'Anthracite Grey'), [0, 0, 0], 40],
  ['another matt steel', steel(qrf, 'Matt'), [0, 0, 0], 30],
  ['Almanor before signature', steel(qrf, 'Signature', 'Almanor range'), [0, 0, 0], 30],
  ['a steel of neither family', steel('Other', 'Classic'), [1, 1, 0], 15],
  ['no known category', steel(lucenta, 'Classic'), [0, 0, 0], '??'],
])('%s', (_, helper, [zone, area, application], years) =>
  expect(calculateWarranty(helper, zone, area, application)).toBe(years),
);
