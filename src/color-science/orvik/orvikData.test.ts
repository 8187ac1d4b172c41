/*
 * Checks the mixed colours against a few known notations and against themselves: the RGB of an
 * entry has to follow from its own curve, and its Lab has to be lighter than the curve without
 * gloss. The last tests search the notation table by plain distance in L, c and h, which shows how
 * greys are spread over the hue angles.
 */
import { Spectrum } from '../Spectrum';
import { orvikDataset, orvikNotations, orvikNotationTable } from './orvikData';
import type { OrvikTableRow } from './tabulateNotations';

it('lists each notation once and always answers with the same list', () => {
  const notations = orvikNotations();
  expect(new Set(notations.map(({ orvik }) => orvik.notation)).size).toBe(2179);
  expect(notations.every(({ orvik: it }) => it.blackness + it.chromaticness + it.whiteness === 100)).toBe(
    true,
  );
  // Compares identity, so a list built anew for each call would fail even with equal contents.
  expect(orvikNotations()).toBe(notations);
});

it.each([
  ['S 0010-Y', 100, 0, 10, [245, 242, 224]],
  ['S 2050-Y90R', 190, 20, 50, [192, 116, 111]],
  ['S 1030-G90Y', 490, 10, 30, [220, 217, 165]],
  ['S 0300-N', 0, 3, 0, [238, 238, 238]],
  ['S 9000-N', 0, 90, 0, [72, 72, 72]],
])('knows %s', (notation, hue, blackness, chromaticness, [R, G, B]) => {
  expect(orvikDataset().find(({ orvik }) => orvik.notation === notation)?.orvik).toEqual({
    notation,
    hue,
    blackness,
    chromaticness,
    whiteness: 100 - blackness - chromaticness,
    R,
    G,
    B,
  });
});

it('agrees with itself across colours and curves', () => {
  for (const { lab, curves, orvik } of orvikDataset()) {
    const { r, g, b } = new Spectrum(400, 10, curves['bx1-2']).toLab().toRGB();
    expect([r, g, b].map(Math.round)).toEqual([orvik.R, orvik.G, orvik.B]);
    expect(lab.L).toBeGreaterThan(new Spectrum(400, 10, curves['bx1-1']).toLab().L);
  }
});

describe('the notation table', () => {
  const nearest = (L: number, c: number, h: number) => {
    // Hue angles are compared as plain numbers, without closing the circle at 360. Greys are still
    // found at 355, because they have a row at each whole degree.
    const distance = (row: OrvikTableRow) => Math.hypot(row[4] - L, row[5] - c, row[6] - h);
    return orvikNotationTable().reduce((best, row) => (distance(row) < distance(best) ? row : best));
  };

  it.each([0, 90, 180, 355])('finds a grey at hue angle %d', (h) => {
    expect(nearest(50, 0.5, h).slice(0, 3)).toEqual([65, 0, 35]);
  });

  it('gives greys the notation hue of the pale colours around them', () => {
    // The table holds notation hues as degrees: blue is 300, and (300 - 100) × 0.9 = 180.
    const paleBlue = orvikNotationTable().find((row) => row[0] === 50 && row[1] === 10 && row[3] === 180);
    const grey = nearest(50, 0.5, paleBlue?.[6] ?? 0);
    expect(Math.abs(grey[3] - 180)).toBeLessThan(10);
  });
});
