/*
 * Draws seats, beds and a crib as SVG strings with the foot at 0, 0. Each begins with its shadow
 * on the floor and then adds parts from the back to the front, so moving a line changes what hides
 * what. Colours come from the caller where rooms differ.
 */
import { box, darkWood, footShadow, line, metal, repeat, round, shape, solid, wood } from './shapes';

const pillow = (x: number, color: string, turn: number) =>
  `<g transform="translate(${x} -38) rotate(${turn})">${solid(-11, -11, 22, 20, color, 4)}</g>`;

/**
 * Takes up to three pillows, since their places and tilts come from lists of three: left, right,
 * then one that overlaps the left. More would need more entries in both lists.
 */
export const sofa = (color: string, pillows: string[] = []) =>
  footShadow(190) +
  line('M-70-6v6M70-6v6', darkWood, 4) +
  solid(-74, -56, 148, 42, color, 11) +
  solid(-70, -32, 69, 20, color, 6) +
  solid(1, -32, 69, 20, color, 6) +
  box(-70, -14, 140, 9, color, 3) +
  box(-70, -14, 140, 9, '#00000030', 3) +
  solid(-84, -42, 19, 38, color, 9) +
  solid(65, -42, 19, 38, color, 9) +
  pillows.map((fill, index) => pillow([-48, 48, -26][index], fill, [-10, 12, 8][index])).join('');

export const armchair = (color: string) =>
  footShadow(92) +
  line('M-24-8-28 0M24-8 28 0', wood, 3.5) +
  solid(-28, -64, 56, 52, color, 13) +
  solid(-23, -32, 46, 18, color, 6) +
  solid(-35, -42, 15, 34, color, 7) +
  solid(20, -42, 15, 34, color, 7);

export const chair = (color: string) =>
  footShadow(40) +
  line('M-11-26-14 0M11-26 14 0', color, 2.6) +
  line('M-10-28-12-58M10-28 12-58', color, 2.6) +
  solid(-14, -62, 28, 13, color, 5) +
  solid(-15, -31, 30, 6, color, 3);

export const stool = (color: string) =>
  footShadow(30) + line('M-6-38-10 0M6-38 10 0M-8-14H8', metal, 2) + solid(-11, -43, 22, 6, color, 3);

export const bench = (color: string) =>
  footShadow(110) + line('M-44-20V0M44-20V0', color, 4) + solid(-52, -25, 104, 7, color, 2);

/**
 * The outline appears twice, once for the colour and once for the light on it. Both have to stay
 * the same, or the shading spills over the edge.
 */
export const beanbag = (color: string) =>
  footShadow(62) +
  shape('M-30-4C-34-26-12-44 2-42 20-40 34-20 29-4 20 3-22 3-30-4z', color) +
  shape('M-30-4C-34-26-12-44 2-42 20-40 34-20 29-4 20 3-22 3-30-4z', 'url(#form)');

const linen = '#f7f5f1';

export const bed = (blanket: string, headboard: string) =>
  footShadow(210) +
  solid(-84, -86, 168, 62, headboard, 8) +
  solid(-80, -48, 160, 26, linen, 6) +
  solid(-68, -64, 60, 24, linen, 9) +
  solid(8, -64, 60, 24, linen, 9) +
  shape('M-84-36C-40-41 40-41 84-36V-6H-84z', blanket) +
  shape('M-84-36C-40-41 40-41 84-36V-6H-84z', 'url(#form)') +
  box(-84, -36, 168, 6, '#ffffff55', 2) +
  line('M-76-6v6M76-6v6', darkWood, 5);

/**
 * Mattress, then bars, then rails, which hide the ends of the bars. The 11 bars are 8 apart, from
 * -40 to 40.
 */
export const crib = () =>
  footShadow(96) +
  solid(-40, -30, 80, 15, linen, 3) +
  repeat(11, (index) => line(`M${-40 + index * 8}-54V-12`, '#fdfcfa', 2.4)) +
  solid(-45, -58, 90, 5, wood, 2) +
  solid(-45, -14, 90, 5, wood, 2) +
  line('M-43-60V0M43-60V0', wood, 4) +
  round(18, -34, 7, 6, '#c9a27c') +
  round(13, -40, 2.6, 2.6, '#c9a27c') +
  round(23, -40, 2.6, 2.6, '#c9a27c');
