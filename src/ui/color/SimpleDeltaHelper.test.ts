/*
 * Pins the limits between the bands of SimpleDeltaHelper with its colors, stars and words, then
 * checks that an edition's words take their place.
 */
import { initTranslations } from '@/i18n/translate';
import { editions } from '@/theme/editions/editions';
import { themeProvider } from '@/theme/themeManager';
import { SimpleDeltaHelper } from './SimpleDeltaHelper';

beforeAll(initTranslations);
// Also puts back the options that the last test replaces.
afterEach(() => jest.restoreAllMocks());

// A limit belongs to the band above it: 1 already reads "1.0 to 1.5", and 4 reads "> 4.0". NaN
// falls into the worst band and gets no stars.
it.each([
  [0, '#29EB84', 5, '< 1.0 ΔE₇₆', 'EXCELLENT MATCH'],
  [1, '#91EA2A', 4, '1.0 to 1.5 ΔE₇₆', 'GOOD MATCH'],
  [1.5, '#C4E82D', 3, '1.5 to 2.0 ΔE₇₆', 'FAIR MATCH'],
  [2, '#EACA2A', 2, '2.0 to 3.0 ΔE₇₆', 'FAIR MATCH'],
  [3.999, '#E8862A', 1, '3.0 to 4.0 ΔE₇₆', 'POOR MATCH'],
  [4, '#EA2A4A', 0, '> 4.0 ΔE₇₆', 'POOR MATCH'],
  [Number.NaN, '#EA2A4A', 0, '> 4.0 ΔE₇₆', 'POOR MATCH'],
])('∆E %s', (deltaE, legendColor, starRating, approximateDeltaText, titleText) => {
  const delta = new SimpleDeltaHelper(deltaE);
  expect(delta).toMatchObject({ legendColor, starRating, titleText });
  expect(delta.approximateDeltaText('de_76')).toBe(approximateDeltaText);
});

it("uses an edition's own words", () => {
  jest.replaceProperty(themeProvider, 'options', editions.norvette().options);
  const delta = new SimpleDeltaHelper(2.25);
  expect(delta.titleText).toBe('Inspect Match');
  expect(delta.descriptiveText).toMatch(/visible gap/);
});
