/*
 * Checks the text colour chosen for light and dark backgrounds, with and without a caller's own
 * colour.
 */
import { contrastingHex } from './contrastingHex';
import { provideTestEnvironment } from './testing/provideTestEnvironment';

it.each([
  ['light background', '#ffffff', undefined, '#000000'],
  ['dark background', '#2e6d74', undefined, '#ffffff'],
  ['own colours', '#2e6d74', { lightColor: '#eeeeee' }, '#eeeeee'],
  ['no background, as on a bare page', '', undefined, '#123456'],
])('writes readably: %s', (_, hex, options, expected) => {
  // `colorEnvironment` throws until an environment is provided, and the theme's colour is read
  // from there.
  provideTestEnvironment();
  expect(contrastingHex(hex, options)).toBe(expected);
});
