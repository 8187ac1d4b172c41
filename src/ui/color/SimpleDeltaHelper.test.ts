import { initTranslations } from '@/i18n/translate';
import { editions } from '@/theme/editions/editions';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { SimpleDeltaHelper } from './SimpleDeltaHelper';

beforeAll(initTranslations);
afterEach(() => jest.restoreAllMocks());

it.each([
  [0, '#29EB84', 5, '< 1.0 ∆E', 'EXCELLENT MATCH'],
  [1, '#91EA2A', 4, '1.0 to 1.5 ∆E', 'GOOD MATCH'],
  [1.5, '#C4E82D', 3, '1.5 to 2.0 ∆E', 'FAIR MATCH'],
  [2, '#EACA2A', 2, '2.0 to 3.0 ∆E', 'FAIR MATCH'],
  [3.999, '#E8862A', 1, '3.0 to 4.0 ∆E', 'POOR MATCH'],
  [4, '#EA2A4A', 0, '> 4.0 ∆E', 'POOR MATCH'],
  [Number.NaN, '#EA2A4A', 0, '> 4.0 ∆E', 'POOR MATCH'],
])('∆E %s', (deltaE, legendColor, starRating, approximateDeltaText, titleText) => {
  const expected = { legendColor, starRating, approximateDeltaText, titleText };
  expect(new SimpleDeltaHelper(deltaE)).toMatchObject(expected);
});

it("uses an edition's own words", () => {
  jest.replaceProperty(themeProvider, 'options', editions.norvette().options);
  jest.replaceProperty(themeManager, 'isNorvette', true);
  const delta = new SimpleDeltaHelper(2.25);
  expect(delta).toMatchObject({ titleText: 'Inspect Match', approximateDeltaText: 'Inspect Match' });
  expect(delta.descriptiveText).toMatch(/visible gap/);
});
