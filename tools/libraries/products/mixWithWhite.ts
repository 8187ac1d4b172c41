import { curveForHex } from '@/color-science/curveForColor';

const white = 0.9;

/** The curve of a colour with white paint in it; `part` is the white's share. */
export const mixWithWhite = (hex: string, part: number): number[] =>
  curveForHex(hex).curve.map((value) => value * (1 - part) + white * part);
