/*
 * Draws a ring of hue fields and the knob that goes with it. The notations are sorted by rising
 * chromaticness before they enter a map keyed by hue; a later entry replaces an earlier one, so
 * the strongest remains. Those with a hue below 100 are left out. Each remaining hue becomes one
 * ring segment, filled with the color of its notation.
 */
import { orvikNotations } from '@/color-science/orvik/orvikData';
import {
  colorNotationToStyleString,
  getTextColorFromBackgroundColorNotation,
} from '@/color-science/orvik/orvikDisplayColor';
import type { Drawings } from './Drawing';

const center = 210;
const [outer, inner] = [208, 172];
/** Degrees between two hues. */
const step = 9;

/**
 * Zero degrees points right, and because y grows downward in SVG, angles run clockwise.
 */
const point = (degrees: number, radius: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${(center + Math.cos(angle) * radius).toFixed(2)} ${(center + Math.sin(angle) * radius).toFixed(2)}`;
};

/** Its strongest notation stands for each hue. */
const strongest = new Map(
  orvikNotations()
    .filter(({ orvik }) => orvik.hue >= 100)
    .toSorted((a, b) => a.orvik.chromaticness - b.orvik.chromaticness)
    .map((notation) => [notation.orvik.hue, notation]),
);

const fields = [...strongest].map(([hue, notation]) => {
  // The 400 steps of hue are spread over 360 degrees with 100 at zero: 200 lands at 90, the
  // bottom, and 300 at 180.
  const angle = (hue - 100) * 0.9;
  const [from, to] = [angle - step / 2, angle + step / 2];
  // Out along the outer arc, back along the inner one, hence the opposite sweep flags.
  const field = `<path d="M${point(from, outer)}A${outer} ${outer} 0 0 1 ${point(to, outer)}L${point(to, inner)}A${inner} ${inner} 0 0 0 ${point(from, inner)}z" fill="${colorNotationToStyleString(notation)}" stroke="#fff" stroke-width="1"/>`;
  // Other hues yield `undefined` and get no letter.
  const letter = { 100: 'Y', 200: 'R', 300: 'B', 400: 'G' }[hue];
  if (!letter) return field;
  // Upright once the wheel has brought it to the right-hand side.
  return `${field}<text x="${center + 190}" y="${center + 6}" transform="rotate(${angle} ${center} ${center})" text-anchor="middle" font-family="Inter" font-weight="600" font-size="17" fill="${getTextColorFromBackgroundColorNotation(notation)}">${letter}</text>`;
});

const pickerWidth = 49.4375;
/**
 * The knob reaches 22 units to either side of this line, and half its stroke more.
 */
const middle = pickerWidth / 2;

/** The wheel of hues, yellow on the right and clockwise on to red, and the knob whose tip marks a notation. */
export const orvikNavigator: Drawings = {
  'orvik/color-wheel': { width: 2 * center, height: 2 * center, svg: fields.join('') },
  'orvik/picker': {
    width: pickerWidth,
    height: 80,
    svg: `<path d="M${middle} 1C${middle + 4} 14 ${middle + 22} 30 ${middle + 22} 55A22 22 0 0 1 ${middle - 22} 55C${middle - 22} 30 ${middle - 4} 14 ${middle} 1z" fill="#fff" fill-opacity="0.9" stroke="#2b3138" stroke-opacity="0.55" stroke-width="1.5" stroke-linejoin="round"/><path d="M${middle - 7} 50h14M${middle - 7} 56h14M${middle - 7} 62h14" stroke="#2b3138" stroke-opacity="0.45" stroke-width="2" stroke-linecap="round"/>`,
    pixelsPerUnit: 4,
  },
};
