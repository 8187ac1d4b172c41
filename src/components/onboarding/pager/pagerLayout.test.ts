/*
 * Checks rounding and clamping over four pages, each 380 wide: an offset of 570 gives index 2.
 */
import { pageIndexAt, pageWidthIn } from './pagerLayout';

const pageWidth = pageWidthIn(400);

it.each([
  ['most of the second page', 1.4, 1],
  ['half of the next one', 1.5, 2],
  ['drawn beyond the last page', 4.8, 3],
  ['drawn before the first page', -0.6, 0],
])('%s', (_, pages, index) => expect(pageIndexAt(pages * pageWidth, pageWidth, 4)).toBe(index));
