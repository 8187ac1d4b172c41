/*
 * Checks that separators and encoded characters are replaced while an ordinary "%" stays.
 */
import { safeFileName } from './safeFileName';

it.each([
  ['50 % Grey.icc', '50 % Grey.icc'],
  ['../other.icc', '.._other.icc'],
  ['..%2Fother.icc', '.._2Fother.icc'],
  ['%2e%2E', '_2e_2E'],
  ['..', '_'],
])('makes "%s" safe', (name, safe) => expect(safeFileName(name)).toBe(safe));
