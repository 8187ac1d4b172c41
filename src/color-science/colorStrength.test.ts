/*
 * Checks both colour strengths on curves whose ratio can be worked out by hand.
 */
import { integratedColorStrength, rMinColorStrength } from './colorStrength';
import { Spectrum } from './Spectrum';

const flat = (reflectance: number, step = 10) => new Spectrum(400, step, Array(31).fill(reflectance));

// Absorption is 0.5² / 1 = 0.25 at reflectance 0.5 and 0.6² / 0.8 = 0.45 at 0.4, hence 180 %. A
// reflectance of 1 absorbs nothing and leaves no ratio.
it.each([
  ['darker sample', flat(0.5), flat(0.4), 180, 180],
  ['other grid', flat(0.5), flat(0.4, 9), 180, 180],
  ['standard without colour', flat(1), flat(0.4), undefined, undefined],
  [
    'least reflecting wavelength',
    new Spectrum(400, 150, [0.9, 0.5, 0.9]),
    flat(0.4),
    expect.any(Number),
    180,
  ],
])('finds the strength for a %s', (_, standard, sample, integrated, rMin) => {
  expect(integratedColorStrength(standard, sample)).toEqual(integrated);
  expect(rMinColorStrength(standard, sample)).toBe(rMin);
});
