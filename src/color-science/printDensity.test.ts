/*
 * Checks densities of flat curves and of a made-up cyan ink.
 */
import { printDensity } from './printDensity';
import { Spectrum } from './Spectrum';

const flat = (reflectance: number) => new Spectrum(400, 10, Array(31).fill(reflectance));

it('sees density through the filters of each status', () => {
  for (const status of ['A', 'T', 'E', 'M'] as const) {
    // A flat curve passes the same share through any filter, so the weights cancel out:
    // -log10(0.1) = 1.
    const one = expect.closeTo(1);
    expect(printDensity(flat(0.1), status)).toEqual({ red: one, green: one, blue: one });
  }
  // Reflects strongly from 400 to 570 nm and hardly at all from 580 nm on, so only the red filter
  // sees it as dense.
  const cyanInk = new Spectrum(
    400,
    10,
    Array.from({ length: 31 }, (_, index) => (index < 18 ? 0.8 : 0.02)),
  );
  const { red, green, blue } = printDensity(cyanInk, 'T');
  expect([red > 1.5, green < 0.3, blue < 0.1]).toEqual([true, true, true]);
  expect(printDensity(flat(0), 'E').red).toBe(4);
});
