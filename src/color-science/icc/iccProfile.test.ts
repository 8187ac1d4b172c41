/*
 * Checks the conversion from Lab to inks with an ICC profile, first with a real file and then with
 * tiny files built byte by byte. The builders produce the three table types with two grid points
 * per axis, so the expected inks can be worked out by hand. The last tests damage such files at
 * known offsets and expect parsing itself to throw, before any colour is converted.
 */
import { readFileSync } from 'node:fs';
import { fixed, iccFile, joinBytes, uint16, uint32 } from '../testing/iccFile';
import { type CmykIntent, type IccProfile, parseIccProfile } from './iccProfile';

const inksOf = (profile: IccProfile, [L, a, b]: number[], intent: CmykIntent) => {
  const { c, m, y, k } = profile.labToCmyk({ L, a, b }, intent);
  return [c, m, y, k];
};

describe('the built-in profile', () => {
  // Read while the tests are being collected, from a path relative to the working directory.
  const profile = parseIccProfile(readFileSync('assets/icc_profiles/CoatedGRACoL2006.icc'));

  // Inks are fractions of full ink. In the absolute rows the colour of the paper already does part
  // of the work, so the grey needs 0.34 black instead of 0.38.
  it.each([
    ['relative', [50, 0, 0], [0.38, 0.31, 0.32, 0.38]],
    ['absolute', [50, 0, 0], [0.36, 0.3, 0.32, 0.34]],
    ['perceptual', [50, 0, 0], [0.38, 0.31, 0.3, 0.37]],
    ['relative', [72.97, 7.86, 66.58], [0.06, 0.24, 0.91, 0.13]],
    ['absolute', [72.97, 7.86, 66.58], [0.04, 0.23, 0.91, 0.08]],
    ['perceptual', [72.97, 7.86, 66.58], [0.06, 0.25, 0.93, 0.12]],
  ] as const)('prints %s %p', (intent, lab, expected) => {
    const inks = inksOf(profile, [...lab], intent);
    inks.forEach((ink, index) => {
      expect(Math.abs(ink - expected[index])).toBeLessThan(0.02);
    });
  });

  it('offers all intents and stays within full ink', () => {
    expect(profile).toMatchObject({
      majorVersion: 2,
      intents: ['perceptual', 'relative', 'saturation', 'absolute'],
    });
    for (const intent of profile.intents) {
      // These Labs lie far outside of what the tables cover, so they would show a lookup that runs
      // past the grid.
      const inks = [
        [-20, 300, -300],
        [140, -900, 900],
      ].flatMap((lab) => inksOf(profile, lab, intent));
      expect(inks.every((ink) => ink >= 0 && ink <= 1)).toBe(true);
    }
  });
});

/** Eight corners: cyan follows L, magenta a, yellow b; black is full everywhere. */
const corners = [0, 1, 2, 3, 4, 5, 6, 7].flatMap((corner) => [corner >> 2, (corner >> 1) & 1, corner & 1, 1]);
/**
 * The 3 × 3 matrix that precedes the curves in "mft1" and "mft2", here without effect.
 */
const identity = fixed(1, 0, 0, 0, 1, 0, 0, 0, 1);
/**
 * The four reserved bytes that follow a type signature.
 */
const zeros = uint32(0);

/**
 * One-byte tables: 3 inputs, 4 inks and 2 grid points per axis, then curves of 256 entries. The
 * ramps map each byte to itself, so the grid alone decides the result.
 */
const mft1 = () => {
  const ramp = Array.from({ length: 256 }, (_, index) => index);
  const curves = (count: number) => Array.from({ length: count }, () => ramp).flat();
  const grid = corners.map((value) => 255 * value);
  return joinBytes('mft1', zeros, [3, 4, 2, 0], identity, curves(3), grid, curves(4));
};

const mft2 = () => {
  const curves = (count: number) => Array.from({ length: count }, () => uint16(0, 65535)).flat();
  // The corners run with L slowest and b fastest, four inks for each, as the format orders its
  // grid.
  const grid = uint16(...corners.map((value) => 65535 * value));
  return joinBytes('mft2', zeros, [3, 4, 2, 0], identity, uint16(2, 2), curves(3), grid, curves(4));
};

/** The first curve squares L; the matrix swaps a and b; the last ink curve halves black. */
const mba = () => {
  // Each of these curves takes 12 or 16 bytes. As multiples of four they can be joined without
  // padding, which readCurves relies on to find the next one.
  const square = joinBytes('para', zeros, uint16(0, 0), fixed(2));
  const straight = joinBytes('curv', zeros, uint32(0));
  const half = joinBytes('curv', zeros, uint32(2), uint16(0, 32768));
  const labCurves = joinBytes(square, straight, straight);
  const matrix = fixed(1, 0, 0, 0, 0, 1, 0, 1, 0, 0, 0, 0);
  // Sixteen bytes give the points per axis, of which three are used, then come the bytes per value
  // and three bytes of padding.
  const grid = joinBytes(
    [2, 2, 2, ...Array(13).fill(0), 1, 0, 0, 0],
    corners.map((value) => 255 * value),
  );
  const inkCurves = joinBytes(straight, straight, straight, half);
  // The header takes 32 bytes: 12 up to the channel counts and five offsets of 4. These must
  // follow the real lengths of the parts; the offset 0 marks the curves that are left out.
  const matrixAt = 32 + labCurves.length;
  const gridAt = matrixAt + matrix.length;
  return joinBytes(
    'mBA ',
    zeros,
    [3, 4, 0, 0],
    uint32(32, matrixAt, 0, gridAt, gridAt + grid.length),
    labCurves,
    matrix,
    grid,
    inkCurves,
  );
};

const lab = [50, 38.5, -25];

// The corners are linear in L, a and b, so interpolation returns the encoded input itself: 50 /
// 100 = 0.5, (38.5 + 128) / 255 and (-25 + 128) / 255. In "mft2" L = 100 is stored as 65280, not
// 65535, which scales these three down. In "mBA" L is squared to 0.25, a and b change places and
// black is halved.
it.each([
  ['mft1', 2, mft1(), [0.5, 166.5 / 255, 103 / 255, 1]],
  [
    'mft2',
    4,
    mft2(),
    [0.5, 166.5 / 255, 103 / 255, 1].map((value, index) => (index < 3 ? value * (65280 / 65535) : value)),
  ],
  ['mBA', 4, mba(), [0.25, 103 / 255, 166.5 / 255, 0.5]],
])('reads tables of type %s', (_, version, table, expected) => {
  const profile = parseIccProfile(iccFile(version, { B2A0: table }));
  expect(profile).toMatchObject({ majorVersion: version, intents: ['perceptual'] });
  expect(inksOf(profile, lab, 'perceptual')).toEqual(expected.map((ink) => expect.closeTo(ink, 4)));
});

it('sees the colour of the paper in the absolute intent only', () => {
  // A paper that reflects half of the D50 white. Relative to it, L = 50 has twice the luminance,
  // which is an L of about 67 and so a cyan of 0.67.
  const paper = joinBytes('XYZ ', zeros, fixed(0.9642 / 2, 0.5, 0.8249 / 2));
  const profile = parseIccProfile(iccFile(2, { B2A1: mft1(), wtpt: paper }));
  expect(profile.intents).toEqual(['relative', 'absolute']);
  expect(inksOf(profile, [50, 0, 0], 'relative')[0]).toBeCloseTo(0.5);
  expect(inksOf(profile, [50, 0, 0], 'absolute')[0]).toBeCloseTo(0.6717, 3);
});

/**
 * Writes into the array it is given, which is why valid builds a new file for each call.
 */
const changed = (file: Uint8Array, at: number, ...bytes: number[]) => {
  file.set(bytes, at);
  return file;
};
const valid = () => iccFile(2, { B2A0: mft2() });

// The tag count is at byte 128 and the single tag entry follows at 132, with its offset at 136.
// The table starts at 144, and its byte 10 holds the grid points per axis: 255 would need far more
// data than there is. "A2B0" is refused because it leads from inks to Lab.
it.each([
  ['an empty file', new Uint8Array()],
  ['a text', Uint8Array.from(Array(400).fill(65))],
  ['a profile for RGB', iccFile(2, { B2A0: mft2() }, 'RGB ')],
  ['a profile without a table', iccFile(2, { A2B0: mft2() })],
  ['an unknown kind of table', iccFile(2, { B2A0: joinBytes('mpet', mft2().slice(4)) })],
  ['a cut file', valid().slice(0, -1)],
  ['a tag outside of the file', changed(valid(), 136, ...uint32(0xfffffff0))],
  ['more tags than the file can hold', changed(valid(), 128, ...uint32(0xffffffff))],
  ['a table larger than its tag', changed(valid(), 144 + 10, 255)],
  ['a table without points', changed(valid(), 144 + 10, 0)],
])('refuses %s', (_, file) => {
  expect(() => parseIccProfile(file)).toThrow();
});
