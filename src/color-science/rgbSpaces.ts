/*
 * Converts between XYZ and RGB components in two colour spaces. Each space is a matrix from XYZ to
 * linear light with its inverse, and a pair of curves. One direction applies the matrix, clips and
 * encodes; the other clips, decodes and applies the inverse. XYZ has white at Y = 100 and
 * components run to 255, while the curves work on a scale where 1 is full, hence the factors of
 * 100 and 255.
 */
import { clip } from './clip';
import { invert, type Matrix, multiply, type Vector } from './matrix';

export type RgbSpace = 'srgb' | 'adobe_rgb';

/** White of both spaces: D65 as their standards round it. */
export const rgbWhite: Vector = [95.047, 100, 108.883];

interface SpaceDefinition {
  fromXyz: Matrix;
  toXyz: Matrix;
  encode(linear: number): number;
  decode(encoded: number): number;
}

const adobeGamma = 563 / 256;

/**
 * The inverse is computed, not typed in, so a change to a matrix keeps both directions in step.
 */
const define = (fromXyz: Matrix, curves: Pick<SpaceDefinition, 'encode' | 'decode'>): SpaceDefinition => ({
  fromXyz,
  toXyz: invert(fromXyz),
  ...curves,
});

const spaces: Record<RgbSpace, SpaceDefinition> = {
  srgb: define(
    [
      [3.2404542, -1.5371385, -0.4985314],
      [-0.969266, 1.8760108, 0.041556],
      [0.0556434, -0.2040259, 1.0572252],
    ],
    {
      // The straight piece and the power meet at the limit: 12.92 × 0.0031308 is about 0.04045,
      // which is the limit in `decode`. Change the two together.
      encode: (linear) => (linear <= 0.0031308 ? 12.92 * linear : 1.055 * linear ** (1 / 2.4) - 0.055),
      decode: (encoded) => (encoded <= 0.04045 ? encoded / 12.92 : ((encoded + 0.055) / 1.055) ** 2.4),
    },
  ),
  adobe_rgb: define(
    [
      [2.041369, -0.5649464, -0.3446944],
      [-0.969266, 1.8760108, 0.041556],
      [0.0134474, -0.1183897, 1.0154096],
    ],
    { encode: (linear) => linear ** (1 / adobeGamma), decode: (encoded) => encoded ** adobeGamma },
  ),
};

/** Components from 0 to 255 of an XYZ under `rgbWhite`. What the space cannot show is clipped. */
export function xyzToRgb(xyz: Vector, space: RgbSpace): Vector {
  const { fromXyz, encode } = spaces[space];
  // Clipping has to come before the curve, because a fractional power of a negative number is NaN.
  // The result isn't rounded.
  const component = (linear: number) => 255 * encode(clip(linear / 100));
  const linear = multiply(fromXyz, xyz);
  return [component(linear[0]), component(linear[1]), component(linear[2])];
}

export function rgbToXyz([r, g, b]: Vector, space: RgbSpace): Vector {
  const { toXyz, decode } = spaces[space];
  const linear = (component: number) => 100 * decode(clip(component / 255));
  return multiply(toXyz, [linear(r), linear(g), linear(b)]);
}
