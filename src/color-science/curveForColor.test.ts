/*
 * Checks that the curves found for a colour lead back to it and stay physically possible, with
 * reflectances from 0 to 1. The saturated screen colours are the harder cases.
 */
import { ColorDelta } from './ColorDelta';
import { curveForHex, curveForLab } from './curveForColor';
import { Lab } from './Lab';

it.each([
  '#000000',
  '#ffffff',
  '#ff0000',
  '#00ff00',
  '#0000ff',
  '#ffff00',
  '#00ffff',
  '#ff00ff',
  '#777777',
  '#d8ac2c',
])('gives a curve that has exactly the colour %s', (hex) => {
  const curve = curveForHex(hex);
  expect(ColorDelta.compare('de_76', curve.toLab('D65'), Lab.fromHex(hex).toIlluminant('D65'))).toBeLessThan(
    0.001,
  );
  expect(curve.curve.every((value) => value >= 0 && value <= 1)).toBe(true);
});

it('meets a Lab under its own conditions', () => {
  const lab = new Lab({ L: 52.3, a: 41.2, b: 18.7, illuminant: 'F11', observer: 'TEN_DEGREE' });
  expect(`${curveForLab(lab).toLab('F11', 'TEN_DEGREE')}`).toBe(`${lab}`);
});

// No curve can meet this Lab, so the search ends with an error left over. The squeezing of the
// parabola still keeps the values within 0 and 1.
it('gives a real curve for a colour that no surface has', () => {
  const { curve } = curveForLab(new Lab({ L: 130, a: 300, b: -300 }));
  expect(curve.every((value) => value >= 0 && value <= 1)).toBe(true);
});
