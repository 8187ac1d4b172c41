/*
 * Exercises the read-out from end to end: values are derived from a source, formatted into rows,
 * and turned into the extra columns of an export. Two fixed Labs serve as samples, and their
 * expected channels are compared within a tolerance for each format. Callbacks that throw show
 * which source of a colour was used, and formats without values show where rows and columns drop
 * out.
 */
import { Lab } from '@/color-science/Lab';
import { Spectrum } from '@/color-science/Spectrum';
import { colorFormatTitle } from './colorFormats';
import { deriveColorReadoutValues } from './deriveColorReadoutValues';
import { displayFormatColumns, displayFormatValues } from './displayFormat';
import { formatColorReadout, type ReadoutRow } from './formatColorReadout';

const yellow = new Lab({ L: 72.97, a: 7.86, b: 66.58 });
const teal = new Lab({ L: 42.284, a: -19.413, b: -10.042 });

const asText = (rows: ReadoutRow[]) => rows.map(({ label, value }) => `${label} ${value}`).join(', ');
/**
 * Stands for a source that must not be consulted. Calling it throws and so fails the test, which
 * pins the order of matching Lab, curve, fallback.
 */
const nothing = () => {
  throw new Error('Not needed');
};

it.each([
  ['lab', 'L 53.23, a 0.00, b 12.01'],
  ['lch', 'L 53.2, C 12.0, H 90.0'],
  ['cmyk', 'C 0.45, M 1.00, Y 0.01, K 33.33'],
  ['unknown', ''],
  [null, ''],
])('writes %s', (format, text) => {
  // The inputs are picked for their rounding: a of -0.004 must come out as 0.00 without a minus
  // sign, and 0.006 as 0.01. The fifth ink is there to show that numbers after K are ignored.
  const lab = new Lab({ L: 53.2349, a: -0.004, b: 12.0071 });
  expect(asText(formatColorReadout({ format, lab, cmyk: [0.45, 1, 0.006, 33.333, 5] }))).toBe(text);
});

it('writes nothing when values are missing', () => {
  // Three inks are one short of C, M, Y and K, so no row is written at all, not even for those
  // present.
  expect(formatColorReadout({ format: 'cmyk', lab: teal, cmyk: [0, 0, 0] })).toEqual([]);
  expect(formatColorReadout({ format: 'oklab', lab: teal })).toEqual([]);
  expect(formatColorReadout({ format: 'oklch', lab: teal })).toEqual([]);
});

it.each([
  ['rgb', 1, [215.9, 172.3, 43.6], [46.3, 109.2, 115.7]],
  ['adobe_rgb', 1, [203.5, 170.8, 59.6], [72.8, 108.8, 114.8]],
  ['hsb', 0.5, [44.8, 79.8, 84.7], [185.6, 59.9, 45.4]],
  ['lch', 0.5, [73.0, 67.0, 83.3], [42.3, 21.9, 207.4]],
  ['oklab', 0.0005, [0.7644, 0.0037, 0.1442], [0.4975, -0.0589, -0.0268]],
])('gives the known values in %s', (format, tolerance, ...expected) => {
  // The order here must match the table: the first list of numbers belongs to yellow, the second
  // to teal.
  for (const [index, lab] of [yellow, teal].entries()) {
    const derived = deriveColorReadoutValues({
      format,
      matchingLab: lab,
      spectrum: nothing,
      fallbackLab: nothing,
    });
    const values = formatColorReadout({ format, lab, ...derived }).map(({ value }) => Number(value));
    for (const [channel, value] of values.entries()) {
      expect(Math.abs(value - expected[index][channel])).toBeLessThanOrEqual(tolerance);
    }
  }
});

it('takes OKLab from the curve before the fallback', () => {
  const curve = new Spectrum(400, 10, Array(31).fill(0.5));
  const source = { format: 'oklab', spectrum: () => curve };
  expect(deriveColorReadoutValues({ ...source, fallbackLab: nothing })).toEqual({ okLab: curve.toOKLab() });
  // A source without a curve answers null, and then the fallback Lab is converted.
  const { okLab } = deriveColorReadoutValues({ ...source, spectrum: () => null, fallbackLab: () => teal });
  expect(okLab).toEqual(teal.toOKLab());
});

it.each([
  ['hex', 'Hex', ['HEX'], ['#2e6d74']],
  ['oklch', 'OKLCh', ['L', 'C', 'h'], []],
  ['cmyk', 'CMYK', ['C', 'M', 'Y', 'K'], ['10.00', '20.00', '30.00', '40.00']],
])('adds the columns of %s to an export', (format, title, channelLabels, values) => {
  expect(displayFormatColumns(format)).toEqual({ format, title, channelLabels });
  // OKLCh has labels but no values here, because no okLch is passed in; the labels come from a
  // sample colour that displayFormatColumns makes itself.
  expect(displayFormatValues({ format, lab: teal, cmyk: [10, 20, 30, 40] })).toEqual(values);
});

it.each(['lab', 'unknown', undefined])('adds no columns for %s', (format) => {
  // "unknown" gets past formatAddsColumns and is dropped later, for having no labels; "lab" and
  // undefined stop at that first check.
  expect(displayFormatColumns(format)).toBeUndefined();
  expect(displayFormatValues({ format, lab: teal })).toEqual([]);
  expect(colorFormatTitle(format)).toBe('CIE Lab');
});
