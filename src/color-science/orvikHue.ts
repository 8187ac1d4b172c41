/**
 * The hue of an Orvik notation as one number: 100 yellow, 200 red, 300 blue, 400 green, and percents on the way to
 * the next. Neutrals stand below 100.
 */
type HueCode = number;

/** In the order of the hue circle. */
const elementaryHues = ['Yellow', 'Red', 'Blue', 'Green'];
const invalidHue = 'NOT VALID HUE';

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

export function decodeHueString(text: string): HueCode {
  const elementary = elementaryHues.findIndex((name) => name[0] === text[0]);
  return 100 * (elementary + 1) + Number(text.match(/\d\d/)?.[0] ?? 0);
}

/** Reads "S 2050-Y90R", with or without what stands before the digits. */
export function decodeNotationString(notation: string) {
  const [nuance, hue = ''] = notation.split('-');
  const [blackness = 0, chromaticness = 0] = (nuance.match(/\d\d/g) ?? []).map(Number);
  return {
    blackness,
    chromaticness,
    whiteness: 100 - blackness - chromaticness,
    hue: decodeHueString(hue),
  };
}

/** Such as "Yellow 10% Red 90%". */
export function hueDescriptionText(hue: HueCode): string {
  if (isNeutral(hue)) return 'Neutral';
  if (isBeyondCircle(hue)) return invalidHue;
  const { first, second, percentage } = splitHue(hue);
  return `${elementaryHues[first]} ${100 - percentage}% ${elementaryHues[second]} ${percentage}%`;
}

/** Such as "Y90R – Yellow with 90% Red". */
export function hueDescriptionTextLong(hue: HueCode): string {
  if (isNeutral(hue)) return 'Neutral';
  if (isBeyondCircle(hue)) return invalidHue;
  const { first, second, percentage } = splitHue(hue);
  return `${encodeHueString(hue)} – ${elementaryHues[first]} with ${percentage}% ${elementaryHues[second]}`;
}

/** The elementary hue at or before a hue. */
export const floorHueDescription = (hue: HueCode): string =>
  elementaryHues[Math.max(0, splitHue(hue).first)] ?? invalidHue;

/** The elementary hue at or after a hue. */
export const ceilHueDescription = (hue: HueCode): string =>
  hue > 500 ? invalidHue : elementaryHues[Math.max(1, Math.ceil(hue / 100) - 1) % 4];
