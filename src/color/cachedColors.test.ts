/*
 * Checks that answers are kept for each colour object and its conditions, by counting how often
 * the colour itself is asked.
 */
import { ColorReading } from './ColorReading';
import { cachedLabColor, cachedOKLabColor, cachedOKLChColor } from './cachedColors';
import { colorZephor3Scan } from './testing/colorZephor3Scan';

it('asks a colour once for each of its conditions', () => {
  const reading = ColorReading.fromJSON(colorZephor3Scan);
  // The spy still runs the real method and only counts the calls.
  const labColor = jest.spyOn(reading, 'labColor');
  const first = cachedLabColor(reading, 'D65', 'TEN_DEGREE', 'cz2-2');
  expect(cachedLabColor(reading, 'D65', 'TEN_DEGREE', 'cz2-2')).toBe(first);
  expect(labColor).toHaveBeenCalledTimes(1);
  cachedLabColor(reading, 'D65', 'TEN_DEGREE', 'bx1-2');
  expect(labColor).toHaveBeenCalledTimes(2);

  // Equal data in another object does not share answers, since the object itself is the key.
  const twin = ColorReading.fromJSON(colorZephor3Scan);
  expect(cachedLabColor(twin, 'D65', 'TEN_DEGREE', 'cz2-2')).not.toBe(first);
});

it('keeps OKLab and OKLCh apart, under the 10° observer unless asked otherwise', () => {
  const reading = ColorReading.fromJSON(colorZephor3Scan);
  const curve = reading.spectrum();
  // The expected values come straight from the curve, so a mix-up of the two stores or a wrong
  // default observer would show.
  expect(cachedOKLabColor(reading)).toEqual(curve?.toOKLab('TEN_DEGREE'));
  expect(cachedOKLChColor(reading)).toEqual(curve?.toOKLch('TEN_DEGREE'));
  expect(cachedOKLabColor(reading, 'TWO_DEGREE')).toEqual(curve?.toOKLab('TWO_DEGREE'));
});

it('remembers too that a colour has no curve', () => {
  const reading = new ColorReading();
  // Null has to count as a kept answer, or the second call would ask for the curve again.
  const spectrum = jest.spyOn(reading, 'spectrum');
  expect([cachedOKLabColor(reading), cachedOKLabColor(reading)]).toEqual([null, null]);
  expect(spectrum).toHaveBeenCalledTimes(1);
});
