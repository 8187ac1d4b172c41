/*
 * Checks the numbers that LabPlotHelper derives from a standard and a sample: the ranges, the
 * marker positions, the labels and the middle color of the plane.
 */
import { Lab } from '@/color-science/Lab';
import { LabPlotHelper } from './LabPlotHelper';

const brick = new Lab({ L: 50, a: 40, b: 20 });

it('places a sample around its standard', () => {
  // L differs by 2.3, so the range stays at 3 and sampleY is 1 - (52.3 - 47) / 6 = 0.1167. The
  // larger of the a and b differences is 1.3, and 3 + 1.3 is below the least radius of 5.
  const { lightPlot, ABPlot, bands } = new LabPlotHelper(brick, new Lab({ L: 52.3, a: 41.2, b: 18.7 }));
  expect(lightPlot.labelText).toEqual({ top: 'L: 53', bottom: 'L: 47' });
  expect(lightPlot.sampleY).toBeCloseTo(0.1167, 4);
  expect(ABPlot.labelText).toEqual({ top: 'b: 25.0', bottom: 'b: 15.0', left: 'a: 35.0', right: 'a: 45.0' });
  expect(ABPlot.samplePosition?.x).toBeCloseTo(0.62);
  expect(ABPlot.samplePosition?.y).toBeCloseTo(0.63);
  // The middle of the plane is the standard at the mean lightness.
  expect(bands[12][5]).toBe(new Lab({ ...brick, L: 51.15 }).toHex());
});

it.each([
  ['no sample', undefined, 10, 10],
  ['the same color', {}, 3, 5],
  ['just below the step', { L: 52.9, a: 41, b: 20.5 }, 3, 5],
  ['at the step', { L: 47 }, 5, 5],
  ['far away', { L: 56, a: 44, b: 26 }, 8, 9],
])('grows with the distance: %s', (_, sample, range, radius) => {
  // An undefined sample reaches the helper as no sample at all, while an empty object becomes a
  // copy of the standard.
  const { lightPlot, ABPlot } = new LabPlotHelper(brick, sample && new Lab({ ...brick, ...sample }));
  expect(lightPlot.range).toBeCloseTo(range);
  expect(ABPlot.radius).toBeCloseTo(radius);
});
