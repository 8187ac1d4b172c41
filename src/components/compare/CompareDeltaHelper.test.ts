/*
 * Checks the texts, colors and numbers that CompareDeltaHelper derives from a pair of colors, with
 * fixed Lab scans and the settings that compare() fills in. Each case names just what differs from
 * those settings.
 */
import { ColorReading } from '@/color/ColorReading';
import { labScan } from '@/color/testing/labScan';
import { curveForHex } from '@/color-science/curveForColor';
import { initTranslations } from '@/i18n/translate';
import { editions } from '@/theme/editions/editions';
import { themeProvider } from '@/theme/themeManager';
import { CompareDeltaHelper, type CompareParams } from './CompareDeltaHelper';

/**
 * Both scans know batch '95', which is why the pair counts as having valid batches although their
 * second batches differ.
 */
const brick = labScan({ L: 50, a: 40, b: 20 }, ['95', 'bx1-2']);
const rose = labScan({ L: 52.3, a: 41.2, b: 18.7 }, ['95', 'cz2-2']);

const compare = (params: Partial<CompareParams> = {}) =>
  new CompareDeltaHelper({
    illuminantMode: 'D50',
    observerMode: 'TWO_DEGREE',
    deltaEType: 'de_2000',
    ...params,
  });

// The expected texts come from the translations, which must be there before the first helper is
// asked.
beforeAll(initTranslations);
// Also puts back the theme options that the last test replaces.
afterEach(() => jest.restoreAllMocks());

it('tells how far a sample lies from its standard', () => {
  expect(compare({ standardWrapper: brick, sampleWrapper: rose })).toMatchObject({
    result: '2.53',
    starRating: 2,
    resultContainerColor: '#EACA2A',
    colorDiffText: 'Perceivable color difference',
    conditionsText: '∆E 2000 • D50 • 2°',
    standardHex: '#b95857',
    sampleHex: '#c15d5f',
    hasInvalidBatches: false,
  });
});

// The CMC formula takes its weights from the standard, so swapping the two colors changes the
// number.
it('weighs the difference by the standard', () => {
  const compareBy = (standardWrapper: typeof brick, sampleWrapper: typeof brick) =>
    compare({ standardWrapper, sampleWrapper, deltaEType: 'de_cmc_21' }).result;
  expect(compareBy(brick, rose)).toBe('1.66');
  expect(compareBy(rose, brick)).not.toBe('1.66');
});

it('shows both colors under the conditions of their difference', () => {
  const curve = curveForHex('#5c7d3a');
  const sampleWrapper = ColorReading.fromJSON({
    ...curve.toJSON(),
    model: '11.0',
    batch: 'bx1-1',
  }).asWrapper();
  // The standard is known only as Lab under D50 and 2°, while the sample has a curve. The helper
  // is asked for 10° but has to read both under 2°, where they are the same color and the
  // difference is 0.00.
  const standardWrapper = labScan(curve.toLab('D50', 'TWO_DEGREE'), ['bx1-1']);
  const helper = compare({ standardWrapper, sampleWrapper, observerMode: 'TEN_DEGREE' });
  expect(helper).toMatchObject({ result: '0.00', conditionsText: '∆E 2000 • D50 • 2°' });
  expect(helper.sampleHex).toBe(helper.standardHex);
});

// A missing side gives a difference of 0 for the words but a null result, so the two can be told
// apart from a true match. The side that is there keeps its own color.
it('has no result for one side, nor for none', () => {
  const nothing = { result: null, deltaE: 0, colorDiffText: 'No color difference', hasInvalidBatches: false };
  expect(compare()).toMatchObject({ ...nothing, standardHex: '#434A51', sampleHex: '#777777' });
  expect(compare({ standardWrapper: brick })).toMatchObject({ ...nothing, standardHex: '#b95857' });
});

it('knows colors that no instrument batch has in common', () => {
  // Same Lab values as brick, so only the batches can cause the outcome.
  const sampleWrapper = labScan({ L: 50, a: 40, b: 20 }, ['99']);
  expect(compare({ standardWrapper: brick, sampleWrapper }).hasInvalidBatches).toBe(true);
});

// Most rows sit right on a limit to pin down that it belongs to the words before it. Words and
// stars change at different points: 4 and 5 both have no stars but different words.
it.each([
  [0.5, 'No color difference', 5],
  [1, 'Perceivable by super humans', 4],
  [2, 'Minimal color difference', 2],
  [4, 'Perceivable color difference', 0],
  [5, 'Significant color difference', 0],
  [5.5, 'Different colors', 0],
])('puts a difference of %s into words', (difference, colorDiffText, starRating) => {
  const standardWrapper = labScan({ L: 50, a: 0, b: 0 });
  // With a and b equal, the 1976 formula comes down to the gap in L: 54 against 50 is a difference
  // of 4.
  const sampleWrapper = labScan({ L: 50 + difference, a: 0, b: 0 });
  const helper = compare({ standardWrapper, sampleWrapper, deltaEType: 'de_76' });
  expect(helper).toMatchObject({ colorDiffText, starRating });
});

it("uses an edition's own words", () => {
  jest.replaceProperty(themeProvider, 'options', editions.norvette().options);
  // No colors are given, so the edition is asked about a difference of 0, and its words win over
  // the built-in ones.
  expect(compare().colorDiffText).toBe('Quality Match');
});
