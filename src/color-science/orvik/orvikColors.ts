import type { Lab } from '../Lab';
import { Spectrum } from '../Spectrum';
import { encodeHueString, splitHue, twoDigits } from './orvikHue';

/** Blackness, chromaticness and whiteness are percents that add up to 100. */
interface Shade {
  blackness: number;
  chromaticness: number;
  whiteness: number;
  /** 0 for neutrals; else 100 yellow, 200 red, 300 blue, 400 green, and percents on the way to the next. */
  hue: number;
}

export interface OrvikColor extends Shade {
  /** Such as "S 2050-Y90R". */
  notation: string;
  /** Display colour in sRGB, 0 to 255. */
  R: number;
  G: number;
  B: number;
}

export interface MixedOrvikColor {
  orvik: OrvikColor;
  /** Under D50 and 2°. */
  lab: Lab;
  spectrum: Spectrum;
}

const wavelengths = Array.from({ length: 31 }, (_, index) => 400 + 10 * index);

/** Paints mix neither like light nor like filters; this power lies between the two. */
const mixingPower = 0.42;

const paint = (reflectance: (wavelength: number) => number): number[] =>
  wavelengths.map((wavelength) => reflectance(wavelength) ** mixingPower);

const rise = (wavelength: number, middle: number, width: number) =>
  1 / (1 + Math.exp((middle - wavelength) / width));
const hill = (wavelength: number, middle: number, width: number) =>
  Math.exp(-(((wavelength - middle) / width) ** 2));

const white = paint(() => 0.9);
const black = paint(() => 0.035);
/** Yellow, red, blue and green, in the order of the hue circle. */
const elementaryPaints = [
  paint((nm) => 0.04 + 0.82 * rise(nm, 508, 9)),
  paint((nm) => 0.03 + 0.7 * rise(nm, 602, 9) + 0.03 * hill(nm, 430, 30)),
  paint((nm) => 0.03 + 0.5 * hill(nm, 470, 38)),
  paint((nm) => 0.03 + 0.42 * hill(nm, 512, 36)),
];

const notationOf = ({ blackness, chromaticness, hue }: Shade): string =>
  `S ${twoDigits(blackness)}${twoDigits(chromaticness)}-${encodeHueString(hue)}`;

function curveOf({ blackness, chromaticness, whiteness, hue }: Shade): number[] {
  const { first, second, percentage } = splitHue(hue || 100);
  return wavelengths.map((_, index) => {
    const fullColor =
      (elementaryPaints[first][index] * (100 - percentage) + elementaryPaints[second][index] * percentage) /
      100;
    const mixture = (white[index] * whiteness + black[index] * blackness + fullColor * chromaticness) / 100;
    return mixture ** (1 / mixingPower);
  });
}

const range = (from: number, to: number, step: number) =>
  Array.from({ length: Math.floor((to - from) / step) + 1 }, (_, index) => from + index * step);

const shade = (blackness: number, chromaticness: number, hue: number): Shade => ({
  blackness,
  chromaticness,
  whiteness: 100 - blackness - chromaticness,
  hue,
});

const allShades = (): Shade[] => [
  ...range(100, 490, 10).flatMap((hue) =>
    range(0, 90, 10).flatMap((blackness) =>
      range(10, Math.min(90, 100 - blackness), 10).map((chromaticness) =>
        shade(blackness, chromaticness, hue),
      ),
    ),
  ),
  ...[3, ...range(5, 90, 5)].map((blackness) => shade(blackness, 0, 0)),
];

function mix(parts: Shade): MixedOrvikColor {
  const spectrum = new Spectrum(400, 10, curveOf(parts));
  const lab = spectrum.toLab();
  const { r, g, b } = lab.toRGB();
  const rgb = { R: Math.round(r), G: Math.round(g), B: Math.round(b) };
  return { orvik: { notation: notationOf(parts), ...parts, ...rgb }, lab, spectrum };
}

/** The colours of all notations, mixed from white, black and four elementary paints. */
export const mixOrvikColors = (): MixedOrvikColor[] => allShades().map(mix);

/** Darker than any notation. */
export const mixBlack = (): MixedOrvikColor => mix(shade(100, 0, 0));
