/*
 * Checks the texts that `DeltaAttrHelper` gives for a pair of colors: tables, titles, attributes
 * and the dashes for what can't be known. `compare` builds a helper from defaults that a test
 * overrides in part. Two kinds of color matter here: `brick` and `rose` are known by a Lab alone,
 * while `curve` makes a flat reflectance that can be evaluated under other conditions.
 */
import { ColorReading } from '@/color/ColorReading';
import { profileRegistry } from '@/color/cmyk/ProfileRegistry';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { labScan } from '@/color/testing/labScan';
import { initTranslations } from '@/i18n/translate';
import { themeManager } from '@/theme/themeManager';
import { DeltaAttrHelper, type DeltaAttrParams } from './DeltaAttrHelper';

const brick = labScan({ L: 50, a: 40, b: 20 }, ['cz2-2'], { gloss: { gloss: 0.85 } });
const rose = labScan({ L: 52.3, a: 41.2, b: 18.7 }, ['cz2-2'], { gloss: { gloss: 0.8 } });
const yellow = new ColorReading(colorZephor3Scan);

/**
 * `params` is spread last, so a test can also take a side away with `sample: null`.
 */
const compare = (params: Partial<DeltaAttrParams> = {}) =>
  new DeltaAttrHelper({
    illuminantMode: 'D50',
    observerMode: 'TWO_DEGREE',
    deltaEType: 'de_2000',
    standard: brick,
    sample: rose,
    ...params,
  });

/**
 * A real scan with its batched curves emptied and its curve levelled: the same reflectance at
 * every wavelength makes a neutral grey whose figures can be worked out by hand.
 */
const curve = (reflectance: number) =>
  ColorReading.fromJSON({
    ...colorZephor3Scan,
    batched_curves: [],
    curve: colorZephor3Scan.curve.map(() => reflectance),
  }).asWrapper();

// The expected labels "Standard" and "Sample" come from the translations, so these must be there
// before a helper is asked.
beforeAll(initTranslations);
// Undoes the replaced `isNorvette` as well as the spies; otherwise later tests would see the
// labels of that edition.
afterEach(() => jest.restoreAllMocks());

// The difference is taken before rounding: C is √(40² + 20²) = 44.721 and √(41.2² + 18.7²) =
// 45.245, which gives 0.52, although the texts 44.72 and 45.25 suggest 0.53.
it.each([
  ['lab', ['L', '50.00', '52.30', '2.30'], ['a', '40.00', '41.20', '1.20'], ['b', '20.00', '18.70', '-1.30']],
  ['lch', ['L', '50.00', '52.30', '2.30'], ['C', '44.72', '45.25', '0.52'], ['H', '26.57', '24.41', '-2.15']],
])('shows both colors and their difference in %s', (mode, ...columns) => {
  expect(compare().asTableData(mode)).toEqual([['', 'Standard', 'Sample', '∆'], ...columns]);
});

// A flat curve leaves a and b at almost zero, where the angle between them is mere rounding noise.
// A hue read from that would also produce a large, meaningless difference.
it.each(['lch', 'oklch', 'hsb'])(
  'gives a grey no hue from rounding, nor a difference from one, in %s',
  (mode) => {
    const { components, sample, delta } = compare({ sample: curve(0.2) }).asCompareTable(mode);
    // Looked up by name because the hue stands last in "lch" but first in "hsb".
    const hue = components.findIndex((name) => name.toLowerCase() === 'h');
    expect([sample.values[hue], delta.values[hue]]).toEqual(['0.00', '0.00']);
  },
);

it('names the conditions under which the colors are compared', () => {
  const conditions = { illuminantMode: 'D65', observerMode: 'TEN_DEGREE' } as const;
  // Both sides have curves, so they can be computed under the conditions asked for.
  expect(compare({ ...conditions, standard: curve(0.1), sample: curve(0.2) }).labDeltaTitle()).toBe(
    'D65 10° Lab',
  );
  // `brick` has no curve and stays at D50 and 2°, and the title follows the standard rather than
  // the request.
  expect(compare({ ...conditions, sample: curve(0.2) }).labDeltaTitle()).toBe('D50 2° Lab');
});

// 49.999 − 50 is −0.001, which plain rounding would write as "-0.00"; 19.9 − 20 keeps its sign as
// "-0.10".
it('writes a difference that rounds to nothing without a sign', () => {
  const sample = labScan({ L: 49.999, a: 40, b: 19.9 }, ['cz2-2']);
  expect(compare({ sample }).asCompareTable('lab').delta.values).toEqual(['0.00', '0.00', '-0.10']);
});

it('marks what a missing side leaves open', () => {
  expect(compare({ sample: null }).asCompareTable('rgb')).toEqual({
    cornerLabel: '(sRGB)',
    components: ['R', 'G', 'B'],
    standard: { label: 'Standard', values: ['185.20', '88.11', '87.47'] },
    sample: { label: 'Sample', values: ['-', '-', '-'] },
    delta: { label: '∆', values: ['-', '-', '-'] },
  });
});

it('puts the scan first in the Norvette edition, and subtracts as ever', () => {
  jest.replaceProperty(themeManager, 'isNorvette', true);
  // Here the sample is the "Scan": 52.30 moves to the front, yet the difference remains 52.30 −
  // 50.00 and doesn't turn negative.
  const [labels, lightness] = compare().asTableData();
  expect(labels).toEqual(['', 'Scan', 'Product', '∆']);
  expect(lightness).toEqual(['L', '52.30', '50.00', '2.30']);
});

it('lists attributes with the measurement mode of each side', () => {
  expect(
    compare()
      .labDeltaAttrs()
      .map(({ k }) => k),
  ).toEqual(['Standard (45/0 M2)', 'Sample (45/0 M2)', '∆']);
  const [standard] = compare().oklchDeltaAttrs();
  // Counts the digits after the point: four for L and C, one for the hue.
  expect(standard.vals?.map(({ v }) => v.split('.')[1].length)).toEqual([4, 4, 1]);
});

it('compares gloss in its units', () => {
  // Gloss is stored as a fraction: 0.85 becomes 85, and 0.8 − 0.85 becomes -5.
  expect(compare().glossTableData()).toEqual([
    ['Standard', 'Sample', '∆'],
    ['85', '80', '-5'],
  ]);
});

// The mocked answers are used up in order, and the helper converts the standard before the sample.
// So the rejection hits the standard, and the difference is open too.
it('has no CMYK values without a profile, and none of a side that fails', async () => {
  expect((await compare().cmykDeltaAttrs()).map(({ vals }) => vals)).toEqual([[], [], []]);
  jest
    .spyOn(profileRegistry, 'labToCmyk')
    .mockRejectedValueOnce(new Error('unreadable'))
    .mockResolvedValueOnce({ c: 0.1, m: 0.666, y: 0.5, k: 0 });
  // The mock ignores the profile's name, but both name and intent must be non-empty, or the helper
  // would return before calling it.
  const helper = compare({ cmykProfile: 'any', cmykIntent: 'Perceptual' });
  expect(await helper.cmykTableData()).toEqual([
    ['', 'Standard', 'Sample', '∆'],
    ['C', '-', '0.10', '-'],
    ['M', '-', '0.67', '-'],
    ['Y', '-', '0.50', '-'],
    ['K', '-', '0.00', '-'],
  ]);
});

describe('with curves', () => {
  const darker = { standard: curve(0.1), sample: curve(0.2) };

  it('compares ink densities, the difference being standard − sample', () => {
    // Density is −log₁₀ of the reflectance: 0.1 gives 1 and 0.2 gives 0.699, so the difference of
    // 0.301 is shown as 0.3.
    expect(compare(darker).densityDeltaTableData('A')[1]).toEqual(['R', '1', '0.7', '0.3']);
  });

  it('compares the strength of the sample with that of the standard', () => {
    // The figure agrees with K/S = (1 − R)² / 2R: 1.6 for the sample over 4.05 for the standard is
    // 39.51 %. With a flat curve both methods give the same.
    expect(compare(darker).colorStrengthTableData()[1]).toEqual(['39.51 %', '39.51 %']);
    // A reflectance of 1 makes K/S zero, which leaves nothing to divide by.
    const perfectlyWhite = compare({ ...darker, standard: curve(1) });
    expect(perfectlyWhite.colorStrengthTableData()[1]).toEqual(['-', '-']);
  });

  it('compares under several illuminants', () => {
    const same = compare({ standard: yellow.asWrapper(), sample: yellow.asWrapper(), targetBatch: 'cz2-2' });
    expect(same.metamerismTableData().slice(1)).toEqual(
      ['A', 'D65', 'D50', 'F2', 'F7'].map((illuminant) => [illuminant, '0.00']),
    );
    // Without curves the colors can't be computed under another illuminant.
    expect(compare().metamerismTableData()[1]).toEqual(['A', '-']);
  });
});

// `rose` does have a Lab, but under D50 and 2° and without a curve to convert it, hence the dash.
it('names the closest Orvik notation of each side that has a Lab under 10°', () => {
  expect(compare({ standard: curve(0.2) }).orvikNotationTableData()).toEqual([
    [' ', 'Standard', 'Sample', ' '],
    [' ', '6500-N', '-', ' '],
  ]);
});
