/** Wavelengths at which instruments measure, in nm. */
export const wavelengths = Array.from({ length: 31 }, (_, index) => 400 + 10 * index);

/**
 * Curves are matched to `wavelengths` by index: 0 is 400 nm, 30 is 700 nm.
 */
const even = (reflectance: number): number[] => wavelengths.map(() => reflectance);

/**
 * A Gaussian hump on an even base; 45 nm from the centre its height has fallen to 1/e. With 0.06,
 * 0.3 and 530 the curve reaches 0.36 at 530 nm and about 0.196 at 570 nm.
 */
const bell = (base: number, height: number, centre: number): number[] =>
  wavelengths.map((wavelength) => base + height * Math.exp(-(((wavelength - centre) / 45) ** 2)));

/**
 * Also what a closed shutter shows and what calibration deltas are measured against, so another
 * value here shifts both.
 */
export const whiteTile = even(0.9);
export const greenTile = bell(0.06, 0.3, 530);
export const blueTile = bell(0.08, 0.35, 450);

/** What the prepared job of quality control asks of its first part. */
export const tableTop = { L: 62, a: -18, b: 22 };

/** Surfaces that the bench knows by name. */
export const surfaceSamples = {
  yellow: [
    0.0638, 0.071, 0.0754, 0.0754, 0.0719, 0.0666, 0.0629, 0.0658, 0.0802, 0.1097, 0.1555, 0.2155, 0.2846,
    0.356, 0.4229, 0.4798, 0.5229, 0.5509, 0.5651, 0.5691, 0.5691, 0.5672, 0.5639, 0.5604, 0.5573, 0.5553,
    0.5547, 0.5553, 0.5572, 0.5598, 0.5629,
  ],
  'grey-blue': [
    0.265, 0.2955, 0.3063, 0.3045, 0.3015, 0.2985, 0.2962, 0.2938, 0.2915, 0.2891, 0.2868, 0.284, 0.2813,
    0.2785, 0.2757, 0.273, 0.2702, 0.2673, 0.2645, 0.2616, 0.2588, 0.2571, 0.2553, 0.2536, 0.2518, 0.2501,
    0.2483, 0.2499, 0.2515, 0.2545, 0.2574,
  ],
  'blue-green': [
    0.1173, 0.1258, 0.1342, 0.1428, 0.1521, 0.1622, 0.1731, 0.184, 0.1938, 0.2013, 0.2048, 0.2032, 0.1953,
    0.181, 0.1612, 0.138, 0.114, 0.0918, 0.0739, 0.0621, 0.0571, 0.0587, 0.0659, 0.0774, 0.092, 0.1083,
    0.1257, 0.1437, 0.1618, 0.18, 0.1983,
  ],
  brown: [
    0.0575, 0.071, 0.0845, 0.098, 0.1115, 0.1249, 0.1382, 0.1514, 0.1643, 0.1768, 0.1889, 0.2002, 0.2109,
    0.2208, 0.2298, 0.238, 0.2454, 0.252, 0.2581, 0.2636, 0.2687, 0.2736, 0.2783, 0.2829, 0.2874, 0.2918,
    0.2963, 0.3007, 0.3052, 0.3096, 0.314,
  ],
  'white tile': whiteTile,
  'green tile': greenTile,
  'blue tile': blueTile,
} satisfies Record<string, number[]>;

/**
 * Follows the keys above, so a new sample is a valid name at once. `satisfies` keeps those keys; a
 * `Record<string, number[]>` annotation would widen this to any string.
 */
export type SurfaceName = keyof typeof surfaceSamples;
