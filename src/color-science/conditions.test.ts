/*
 * Checks which spellings of observers and illuminants are understood.
 */
import { observerText, parseIlluminant, parseObserver } from './conditions';

// The number 10 works because the input is turned into text first. The year 1964 is not among the
// known spellings, so its display text is empty.
it.each([
  ['TWO_DEGREE', 'TWO_DEGREE', '2°'],
  ['10°', 'TEN_DEGREE', '10°'],
  ['2DEG', 'TWO_DEGREE', '2°'],
  [10, 'TEN_DEGREE', '10°'],
  ['1964', undefined, ''],
  [undefined, undefined, ''],
])('reads the observer %p', (text, observer, display) => {
  expect(parseObserver(text)).toBe(observer);
  expect(observerText(text)).toBe(display);
});

it('reads illuminants in any case and no others', () => {
  expect(['d65', 'F11', 'D55', '', null].map(parseIlluminant)).toEqual([
    'D65',
    'F11',
    undefined,
    undefined,
    undefined,
  ]);
});
