/*
 * Turns the display colour of a notation into CSS text and chooses black or white text to stand on
 * it.
 */
import type { OrvikColorNotation } from './orvikData';

interface DisplayColor {
  R: number;
  G: number;
  B: number;
}

/** Above this sum of its components a colour takes black text. */
const darkestLightColor = 380;

/**
 * 192 + 116 + 111 = 419 is light, 72 + 72 + 72 = 216 is dark, and a sum of exactly 380 still
 * counts as dark.
 */
export const isLightColor = ({ R, G, B }: DisplayColor): boolean => R + G + B > darkestLightColor;

export const isColorNotationLight = ({ orvik }: OrvikColorNotation): boolean => isLightColor(orvik);

export const colorNotationToStyleString = ({ orvik: { R, G, B } }: OrvikColorNotation): string =>
  `rgb(${R}, ${G}, ${B})`;

export const getTextColorFromBackgroundColorNotation = (notation?: OrvikColorNotation): string =>
  !notation || isColorNotationLight(notation) ? '#000' : '#fff';
