import { integratedColorStrength, rMinColorStrength } from './colorStrength';
import { printDensity } from './printDensity';
import { Spectrum } from './Spectrum';

const flat = (reflectance: number, step = 10) => new Spectrum(400, step, Array(31).fill(reflectance));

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

it('sees density through the filters of each status', () => {
  for (const status of ['A', 'T', 'E', 'M'] as const) {
    const one = expect.closeTo(1);
    expect(printDensity(flat(0.1), status)).toEqual({ red: one, green: one, blue: one });
  }
  const cyanInk = new Spectrum(
    400,
    10,
    Array.from({ length: 31 }, (_, index) => (index < 18 ? 0.8 : 0.02)),
  );
  const { red, green, blue } = printDensity(cyanInk, 'T');
  expect([red > 1.5, green < 0.3, blue < 0.1]).toEqual([true, true, true]);
  expect(printDensity(flat(0), 'E').red).toBe(4);
});
