/*
 * Checks the five harmonies of one color by their rounded hues, and the first also by its other
 * values.
 */
import { Lab } from '@/color-science/Lab';
import { extractCoordinatingColors } from './extractCoordinatingColors';

it('turns the hue and keeps lightness and chroma', () => {
  const harmonies = extractCoordinatingColors(Lab.fromLCH({ L: 60, c: 40, h: 20 }));
  // Hues wrap around at 360: 20 - 120 is -100, which reads 260.
  expect(harmonies.map(({ values }) => values.map(({ h }) => Math.round(h)))).toEqual([
    [200],
    [140, 260],
    [50, 350],
    [110, 290, 200],
    [170, 230],
  ]);
  const [value] = harmonies[0].values;
  expect(value).toMatchObject({ L: 60, c: expect.closeTo(40), illuminant: 'D50', observer: 'TWO_DEGREE' });
});
