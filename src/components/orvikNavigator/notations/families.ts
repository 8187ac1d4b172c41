/*
 * Predicates that tell which hue sector and which nuances a notation belongs to. Both ends of a
 * sector count, so hue 130 is yellow as well as yellow-red. Yellow lies across the start of the
 * circle and therefore needs two ranges.
 */
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';

type Predicate = (notation: OrvikColorNotation) => boolean;

const hueFrom =
  (first: number, last: number): Predicate =>
  ({ orvik }) =>
    orvik.hue >= first && orvik.hue <= last;

// Sectors of the hue circle around the elementary hues and those halfway. Neighbours share their border.
export const isYellow: Predicate = ({ orvik }) => orvik.hue >= 470 || (orvik.hue >= 100 && orvik.hue <= 130);
export const isYellowRed = hueFrom(130, 170);
export const isRed = hueFrom(170, 230);
export const isRedBlue = hueFrom(230, 270);
export const isBlue = hueFrom(270, 330);
export const isBlueGreen = hueFrom(330, 370);
export const isGreen = hueFrom(370, 430);
export const isGreenYellow = hueFrom(430, 470);

/**
 * The nuances overlap: blackness 20 with whiteness 50 is pale, and also muted because 20 + 50
 * reaches 50.
 */
export const isPale: Predicate = ({ orvik }) => orvik.whiteness >= 50;
export const isDark: Predicate = ({ orvik }) => orvik.blackness >= 50;
export const isStrong: Predicate = ({ orvik }) => orvik.chromaticness >= 50;
export const isMuted: Predicate = ({ orvik }) => orvik.blackness + orvik.whiteness >= 50;
