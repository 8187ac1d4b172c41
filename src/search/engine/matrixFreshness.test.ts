/*
 * Checks which of two matrices counts as fresher, with a time that can't be parsed and a version
 * given as text both ranked as missing.
 */
import { compareMatrixFreshness, getMatrixFreshness } from './matrixFreshness';

it.each([
  [
    'a higher version beats a later time',
    { version: 2, updated_at: '2020-01-01' },
    { version: 1, updated_at: '2026-01-01' },
  ],
  [
    'with equal versions the later time wins',
    { version: 1, updated_at: '2026-01-02' },
    { version: 1, updated_at: '2026-01-01' },
  ],
  ['a time beats none', { version: 1, updated_at: '2020-01-01' }, { version: 1, updated_at: 'soon' }],
  ['a version as text counts as none', { version: 1 }, { version: '9', updated_at: '2026-01-01' }],
])('%s', (_, newer, older) => {
  const [a, b] = [newer, older].map((document) => getMatrixFreshness({ v1: {}, ...document }));
  expect(compareMatrixFreshness(a, b)).toBeGreaterThan(0);
  // Equal values must give exactly 0 even when both are null, since subtracting two infinities
  // would give NaN.
  expect(compareMatrixFreshness(a, a)).toBe(0);
});
