import type { MixedOrvikColor } from './orvikColors';

/** [blackness, chromaticness, whiteness, notation hue from 0 to 360, L, C, h under D65 and 10°] */
export type OrvikTableRow = readonly [number, number, number, number, number, number, number];

const toTableRow = ({ orvik, spectrum }: MixedOrvikColor): OrvikTableRow => {
  const { blackness, chromaticness, whiteness, hue } = orvik;
  const { L, c, h } = spectrum.toLab('D65', 'TEN_DEGREE').toLCH();
  return [blackness, chromaticness, whiteness, (hue - 100) * 0.9, L, c, h];
};

/** On the circle, so that 350 and 10 are 20 apart. */
const angleBetween = (h1: number, h2: number) => 180 - Math.abs(180 - Math.abs(h1 - h2));

const everyDegree = Array.from({ length: 360 }, (_, angle) => angle);

/**
 * A row for each colour, for finding a notation by its L, C and h. Greys have no hue of their own. They stand at
 * all angles, each time with the notation hue of the pale colours there, so that near-greys of every hue find them
 * before any pale colour.
 */
export function tabulateNotations(colors: readonly MixedOrvikColor[]): OrvikTableRow[] {
  const rows = colors.map(toTableRow);
  const paleRows = rows.filter(([blackness, chromaticness]) => blackness === 50 && chromaticness === 10);
  const notationHueAt = (angle: number) =>
    paleRows.reduce((best, row) =>
      angleBetween(row[6], angle) < angleBetween(best[6], angle) ? row : best,
    )[3];
  const notationHues = everyDegree.map(notationHueAt);

  return rows.flatMap((row): OrvikTableRow[] => {
    const [blackness, chromaticness, whiteness, , L, c] = row;
    if (chromaticness > 0) return [row];
    return everyDegree.map((angle) => [
      blackness,
      chromaticness,
      whiteness,
      notationHues[angle],
      L,
      c,
      angle,
    ]);
  });
}
