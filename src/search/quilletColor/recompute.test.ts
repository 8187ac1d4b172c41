/*
 * Passes raw values through `recompute` and then through `ColorReading`, so that the batches and
 * the colour of the rebuilt reading are both checked.
 */
import { ColorReading } from '@/color/ColorReading';
import { recompute } from './recompute';

const flat = (length: number) => Array(length).fill(0.2);

it.each([
  ['a spectral instrument', 'sim-16.2', flat(32), 'bx1-2 cz2-2 po-2 95 99 adjusted'],
  ['an unknown serial', '0815', flat(31), 'bx1-1 bx1-2 cz2-0 cz2-1 cz2-2 cz2-3 po-2'],
  ['a colorimeter', 'sim-4.0', [220 * 19.28, 250 * 20, 142 * 16.5], '95 99 adjusted'],
])('rebuilds the reading of %s', (_, serial, raw_colors, batches) => {
  const reading = ColorReading.fromJSON(recompute({ serial, raw_colors }));
  expect(reading.supported_batches.join(' ')).toBe(batches);
  // A flat curve of 0.2 has a Y of 20, and so has 250 * 20 divided by 250. L is therefore 116 *
  // ∛0.2 - 16 ≈ 51.84 in all three rows.
  expect(reading.labColor('D50', 'TWO_DEGREE').L).toBeCloseTo(51.84, 1);
});

it('refuses any other number of values', () => {
  expect(() => recompute({ serial: 'sim-16.2', raw_colors: flat(30) })).toThrow('30');
});
