/**
 * The hue of an Orvik notation as one number: 100 yellow, 200 red, 300 blue, 400 green, and percents on the way to
 * the next. Neutrals stand below 100.
 */
type HueCode = number;

/** In the order of the hue circle. */
const elementaryHues = ['Yellow', 'Red', 'Blue', 'Green'];

const isNeutral = (hue: HueCode) => hue < 100;
const isBeyondCircle = (hue: HueCode) => hue >= 500;

export const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** The two elementary hues around a hue, by their place on the circle, and the percentage of the second. */
export function splitHue(hue: HueCode) {
  const first = Math.floor(hue / 100) - 1;
  return { first, second: (first + 1) % 4, percentage: hue % 100 };
}

/** Such as "Y90R". */
export function encodeHueString(hue: HueCode): string {
  if (isNeutral(hue)) return 'N';
  if (isBeyondCircle(hue)) return 'NOT VALID STRING';
  const { first, second, percentage } = splitHue(hue);
  const [from, to] = [elementaryHues[first][0], elementaryHues[second][0]];
  return percentage ? `${from}${twoDigits(percentage)}${to}` : from;
}

/** Such as "Yellow 10% Red 90%". */
export function hueDescriptionText(hue: HueCode): string {
  if (isNeutral(hue)) return 'Neutral';
  if (isBeyondCircle(hue)) return 'NOT VALID HUE';
  const { first, second, percentage } = splitHue(hue);
  return `${elementaryHues[first]} ${100 - percentage}% ${elementaryHues[second]} ${percentage}%`;
}
