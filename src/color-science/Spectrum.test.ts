/*
 * Checks reflectance curves against expected Lab and OKLab values and against each other. One
 * measured-style yellow curve serves the colour tests, while flat and very short curves have
 * results that can be worked out by hand. Several tests mix grids, because the wavelength of a
 * value follows from start and step alone.
 */
import { Spectrum } from './Spectrum';
import { yellowCurve } from './testing/yellowCurve';

const yellow = new Spectrum(400, 10, yellowCurve);

it.each([
  ['D50', 'TWO_DEGREE', 72.97, 7.88, 66.58],
  ['D50', 'TEN_DEGREE', 71.54, 12.88, 65.49],
  ['D65', 'TEN_DEGREE', 70.49, 10.11, 64.19],
  ['A', 'TWO_DEGREE', 75.2, 10.74, 67.96],
  ['F2', 'TWO_DEGREE', 75.38, 1.1, 71.68],
  ['F11', 'TEN_DEGREE', 74.01, 5.27, 70.58],
] as const)('has its Lab under %s and %s', (illuminant, observer, L, a, b) => {
  const lab = yellow.toLab(illuminant, observer);
  expect([lab.L, lab.a, lab.b]).toEqual([L, a, b].map((value) => expect.closeTo(value, 1)));
});

// A flat curve reflects the same share of any light, so a and b vanish and L depends on the
// reflectance alone: 116 * cbrt(0.5) - 16 = 76.07.
it('is grey under all conditions when flat, whatever its grid', () => {
  const grids = [new Spectrum(400, 10, Array(31).fill(0.5)), new Spectrum(360, 7.5, Array(60).fill(0.5))];
  for (const lab of grids.flatMap((grid) => grid.labsUnderAllConditions())) {
    expect([lab.L, lab.a, lab.b]).toEqual([76.07, 0, 0].map((value) => expect.closeTo(value, 1)));
  }
  // Both observers follow one another under each illuminant, so every name comes twice.
  expect(
    grids[0]
      .labsUnderAllConditions()
      .map(({ illuminant }) => illuminant)
      .join(' '),
  ).toBe('D50 D50 D65 D65 C C B B A A F2 F2 F7 F7 F11 F11');
});

it('reads a curve between its points by straight lines', () => {
  const everyOther = new Spectrum(
    400,
    20,
    yellowCurve.filter((_, index) => index % 2 === 0),
  );
  // Fills the 20 nm curve up to 10 nm, with 410 halfway between 400 and 420. Equal Labs then show
  // that the weights for a coarse grid imply the same straight lines.
  const filledUp = Spectrum.fromJSON({
    start: 400,
    step: 10,
    curve: yellowCurve.map((_, index) => everyOther.intensityAt(400 + 10 * index)),
  });
  expect(`${everyOther.toLab()}`).toBe(`${filledUp.toLab()}`);
});

it.each([
  ['TEN_DEGREE', 0.7491, 0.0205, 0.1392],
  ['TWO_DEGREE', 0.7619, 0.0039, 0.1429],
] as const)('has its OKLab for %s', (observer, L, a, b) => {
  const expected = { L: expect.closeTo(L, 3), a: expect.closeTo(a, 3), b: expect.closeTo(b, 3) };
  expect(yellow.toOKLab(observer)).toMatchObject(expected);
});

it('compares and averages curves of different grids where they meet', () => {
  const standard = new Spectrum(400, 10, [0.1, 0.2, 0.3, 0.4, 0.5]);
  const sample = new Spectrum(410, 20, [0.5, 0.5]);
  const difference = standard.difference(sample);
  // The curves meet at 410 and 430 nm: 0.5 - 0.2 = 0.3 and 0.5 - 0.4 = 0.1. The average keeps the
  // grid of the first curve, so 410 nm gives (0.2 + 0.5) / 2 = 0.35 and 400 nm stays 0.1.
  expect(difference.toJSON()).toEqual({
    start: 410,
    step: 20,
    curve: [expect.closeTo(0.3), expect.closeTo(0.1)],
  });
  expect(Spectrum.averageSpectrum([standard, sample]).curve).toEqual(
    [0.1, 0.35, 0.3, 0.45, 0.5].map((value) => expect.closeTo(value)),
  );
});
