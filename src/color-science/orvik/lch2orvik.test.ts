/*
 * Checks the naming of colours in two ways: against the full table, where each notation must come
 * back from its own curve, and against tables of two rows, where the interpolation can be worked
 * out by hand. Greys and refused conditions complete it.
 */
import { Spectrum } from '../Spectrum';
import { lch2orvik, lchToOrvikParts } from './lch2orvik';
import { orvikDataset } from './orvikData';
import type { OrvikTableRow } from './tabulateNotations';

const daylight = { illuminant: 'D65', observer: 'TEN_DEGREE' } as const;

it('gives every notation back for its own colour', () => {
  // Collects the wrong answers instead of stopping at the first, so a failure lists them all.
  const misnamed = orvikDataset().flatMap(({ orvik, curves }) => {
    const lab = new Spectrum(400, 10, curves['bx1-2']).toLab('D65', 'TEN_DEGREE');
    const answer = `S ${lch2orvik(lab.toLCH())}`;
    return answer === orvik.notation ? [] : [`${orvik.notation} → ${answer}`];
  });
  expect(misnamed).toEqual([]);
});

it('refuses colours under other conditions', () => {
  expect(() => lch2orvik({ L: 50, c: 10, h: 90, illuminant: 'D50', observer: 'TWO_DEGREE' })).toThrow(
    'Invalid Illuminant/Observer for Orvik conversion',
  );
});

describe('between two references', () => {
  /** [blackness, chromaticness, notation hue, L, C, h] */
  const read = (rows: number[][], [L, c, h]: number[]) => {
    // Whiteness is filled in as the rest to 100, to give rows the layout of the real table.
    const table = rows.map(([s, chromaticness, hue, ...lch]): OrvikTableRow => {
      const [rowL, rowC, rowH] = lch;
      return [s, chromaticness, 100 - s - chromaticness, hue, rowL, rowC, rowH];
    });
    const { blackness, chroma, hue } = lchToOrvikParts({ L, c, h, ...daylight }, table);
    return `${blackness} ${chroma} ${hue}`;
  };
  // L 57 lies 0.3 of the way from 60 to 50, hence 20 + 0.3 * 10 = 23. L 65 continues the line to
  // 15; L 75 would reach 5 but stops at 10, one full length away.
  const byLightness = [
    [20, 50, 45, 60, 50, 60],
    [30, 50, 45, 50, 50, 60],
  ];
  // Chroma 14 gives chromaticness 1.4, below the least that has a hue; 15 gives exactly 1.5, which
  // counts and is rounded to 02.
  const byChroma = [
    [50, 1, 45, 50, 10, 60],
    [50, 2, 45, 50, 20, 60],
  ];
  // A measured hue of 105 lies midway, so the notation hue is the mean of both: 0 and 3 give 1.5,
  // the first angle no longer named plain Y.
  const byHue = (first: number, second: number) => [
    [20, 50, first, 50, 50, 100],
    [20, 50, second, 50, 50, 110],
  ];
  // Hue 2 counts as 362 here. 357 is then midway between 81 and 90, at 85.5 degrees or 95 percent;
  // 0 counts as 360 and gives 88.2 degrees, or 98 percent.
  const acrossSeam = [
    [20, 50, 90, 50, 50, 2],
    [20, 50, 81, 50, 50, 352],
  ];

  it.each([
    ['lies', byLightness, [57, 50, 60], '23 50 Y50R'],
    ['is lighter than both', byLightness, [65, 50, 60], '15 50 Y50R'],
    ['is much lighter than both', byLightness, [75, 50, 60], '10 50 Y50R'],
    ['is too pale for a hue', byChroma, [50, 14, 60], '50 00 N'],
    ['is just strong enough for a hue', byChroma, [50, 15, 60], '50 02 Y50R'],
    ['is a little red', byHue(0, 3), [50, 50, 105], '20 50 Y02R'],
    ['is all but yellow', byHue(0, 2.98), [50, 50, 105], '20 50 Y'],
    ['is all but red', byHue(88.9, 88.9), [50, 50, 105], '20 50 Y99R'],
    ['is red', byHue(89, 89), [50, 50, 105], '20 50 R'],
    ['is red with a touch of blue', byHue(91, 91), [50, 50, 105], '20 50 R01B'],
    ['is green', byHue(269, 269), [50, 50, 105], '20 50 G'],
    ['is green with a touch of yellow', byHue(271, 271), [50, 50, 105], '20 50 G01Y'],
    ['is yellow again', byHue(359.6, 359.6), [50, 50, 105], '20 50 Y'],
    ['lies beyond the seam of notation hues', byHue(350, 10), [50, 50, 115], '20 50 Y22R'],
    ['lies across the seam of measured hues', acrossSeam, [50, 50, 357], '20 50 Y95R'],
    ['lies after the seam', acrossSeam, [50, 50, 0], '20 50 Y98R'],
  ])('names a colour that %s', (_, rows, lch, expected) => {
    expect(read(rows, lch)).toBe(expected);
  });
});

it.each([
  ['black', 0, '9900-N'],
  ['dark', 36, '8500-N'],
  ['light', 84, '2000-N'],
  ['white', 100, '0300-N'],
])('finds no hue in a %s grey', (_, L, expected) => {
  // Without chroma the hue angle means nothing, so all five must give the same name.
  const names = [0, 90, 180, 270, 359].map((h) => lch2orvik({ L, c: 0, h, ...daylight }));
  expect(new Set(names)).toEqual(new Set([expected]));
});
