/*
 * Checks how hex texts become an integer and hue, saturation and brightness, and that a grey
 * computed from Lab has no hue.
 */
import { Lab } from './Lab';
import { Rgb } from './Rgb';

// The digits of "#0a0" are doubled to 00aa00, which gives a brightness of 100 * 170 / 255 = 66.67.
// The "cc" of "#80007fcc" is dropped as alpha.
it.each([
  ['#0a0', 0x00aa00, { hue: 120, saturation: 100, brightness: 66.67 }],
  ['#ff8000', 0xff8000, { hue: 30.12, saturation: 100, brightness: 100 }],
  ['#80007fcc', 0x80007f, { hue: 300.47, saturation: 100, brightness: 50.2 }],
  ['#777777', 0x777777, { hue: 0, saturation: 0, brightness: 46.67 }],
  ['no colour', 0, { hue: 0, saturation: 0, brightness: 0 }],
])('reads %s', (hex, integer, { hue, saturation, brightness }) => {
  const rgb = Rgb.fromHex(hex);
  expect(rgb.toInteger()).toBe(integer);
  expect(rgb.toHSB()).toEqual({
    hue: expect.closeTo(hue),
    saturation: expect.closeTo(saturation),
    brightness: expect.closeTo(brightness),
  });
});

it('sees no hue in the rounding noise of a grey', () => {
  expect(new Lab({ L: 50 }).toRGB().toHSB()).toMatchObject({ hue: 0, saturation: 0 });
});
