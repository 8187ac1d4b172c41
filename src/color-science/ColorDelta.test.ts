/*
 * Checks the colour difference formulas against known figures, for equal colours and for unknown
 * ids. Most cases go through ColorDelta.compare with a formula id; the CIEDE2000 cases call
 * cie2000Lab directly.
 */
import { ColorDelta } from './ColorDelta';
import { Lab } from './Lab';

const lab = (L: number, a: number, b: number) =>
  new Lab({ L, a, b, illuminant: 'D65', observer: 'TEN_DEGREE' });

/**
 * The order matters: each row of differences below lists its figures in this order.
 */
const formulas = ['de_2000', 'de_76', 'de_94_gfx', 'de_94_textiles', 'de_cmc_11', 'de_cmc_21'];

// The blues have equal lightness, so both CMC weights give 1.7014. Swapping the near reds leaves
// de_2000 and de_76 as they were but changes CIE94 and CMC, which take their weights from the
// standard.
it.each([
  [
    'blues',
    lab(50, 2.6772, -79.7751),
    lab(50, 0, -82.7485),
    [2.0425, 4.0011, 1.3653, 1.3936, 1.7014, 1.7014],
  ],
  ['far reds', lab(60, 30, 20), lab(55, 45, 30), [7.5031, 18.7083, 7.2501, 5.6021, 8.0705, 7.127]],
  ['near reds', lab(52.3, 41.2, 18.7), lab(50, 40, 20), [2.5316, 2.9017, 2.5186, 1.5589, 2.4695, 1.6579]],
  [
    'near reds swapped',
    lab(50, 40, 20),
    lab(52.3, 41.2, 18.7),
    [2.5316, 2.9017, 2.5166, 1.5556, 2.4089, 1.6148],
  ],
])('compares %s', (_, sample, standard, differences) => {
  // Four digits mean a tolerance of 0.00005. For the far reds de_76 is √(5² + 15² + 10²) =
  // 18.7083.
  expect(formulas.map((formula) => ColorDelta.compare(formula, sample, standard))).toEqual(
    differences.map((value) => expect.closeTo(value, 4)),
  );
});

// From the test data that Sharma, Wu and Dalal published with the formula.
it.each([
  ['a grey and a colour', [50, 0, 0], [50, -1, 2], 2.3669],
  ['hues just below 180° apart', [50, 2.49, -0.001], [50, -2.49, 0.0009], 7.1792],
  ['hues just above 180° apart', [50, 2.49, -0.001], [50, -2.49, 0.0011], 7.2195],
  ['hues around 270°', [50, -0.001, 2.49], [50, 0.0011, -2.49], 4.7461],
  ['a large difference', [50, 2.5, 0], [73, 25, -18], 27.1492],
  ['a saturated blue', [22.7233, 20.0904, -46.694], [23.0331, 14.973, -42.5619], 2.0373],
  ['nearly black', [2.0776, 0.0795, -1.135], [0.9033, -0.0636, -0.5514], 0.9082],
])('follows CIEDE2000 for %s', (_, [L1, a1, b1], [L2, a2, b2], difference) => {
  expect(ColorDelta.cie2000Lab(lab(L1, a1, b1), lab(L2, a2, b2))).toBeCloseTo(difference, 4);
});

it('takes the conditions into account for OKLab', () => {
  // OKLab is reached through XYZ, so illuminant and observer count here, unlike in cie76.
  expect(ColorDelta.compare('de_ok', lab(52.3, 41.2, 18.7), lab(50, 40, 20))).toBeCloseTo(2.09, 2);
});

it.each([...formulas, 'de_ok'])('finds no difference between equal colours with %s', (formula) => {
  // Black has no chroma, which puts the weights at their lower end; the result must be exactly 0.
  expect([lab(52.3, 41.2, 18.7), lab(0, 0, 0)].map((it) => ColorDelta.compare(formula, it, it))).toEqual([
    0, 0,
  ]);
});

it('names formulas and refuses unknown ones', () => {
  expect(ColorDelta.displayName('de_cmc_21')).toBe('∆E CMC 2:1');
  expect(ColorDelta.translate('de_ok')).toBe('de_ok');
  // Every plain object inherits toString, so this passes only while translate looks at own keys.
  expect(() => ColorDelta.translate('toString')).toThrow();
});
