/*
 * Checks that reading stops where the number ends, and that text without a finite number gives
 * NaN.
 */
import { readLimit } from './readLimit';

it.each([
  ['1,5', 1.5],
  [' 1.5x', 1.5],
  ['', Number.NaN],
  ['Infinity', Number.NaN],
])('reads "%s" as %d', (text, limit) => expect(readLimit(text)).toBe(limit));
