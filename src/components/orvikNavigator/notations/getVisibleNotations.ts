/*
 * Turns the three settings of the visibility filter into a list: first the hue, then the nuance,
 * then the order. Each setting is a key into one of the tables below, and the Record types make
 * the compiler ask for an entry when a setting gains a value. Sorting happens in place, but on the
 * fresh array that filter returns, so the caller's list keeps its order.
 */
import type {
  VisibilityFilterHue,
  VisibilityFilterNuance,
  VisibilityFilterOrder,
  VisibilityFilterState,
} from '@/app/state/slices/visibilityFilter';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import {
  isBlue,
  isBlueGreen,
  isDark,
  isGreen,
  isGreenYellow,
  isMuted,
  isPale,
  isRed,
  isRedBlue,
  isStrong,
  isYellow,
  isYellowRed,
} from './families';

type Predicate = (notation: OrvikColorNotation) => boolean;
type Comparison = (a: OrvikColorNotation, b: OrvikColorNotation) => number;

const all: Predicate = () => true;

const hueFilters: Record<VisibilityFilterHue, Predicate> = {
  SHOW_ALL: all,
  SHOW_YELLOW: isYellow,
  SHOW_YELLOW_RED: isYellowRed,
  SHOW_RED: isRed,
  SHOW_RED_BLUE: isRedBlue,
  SHOW_BLUE: isBlue,
  SHOW_BLUE_GREEN: isBlueGreen,
  SHOW_GREEN: isGreen,
  SHOW_GREEN_YELLOW: isGreenYellow,
};

const nuanceFilters: Record<VisibilityFilterNuance, Predicate> = {
  SHOW_ALL: all,
  SHOW_PALE: isPale,
  SHOW_STRONG: isStrong,
  SHOW_DARK: isDark,
  SHOW_MUTED: isMuted,
};

const orders: Record<VisibilityFilterOrder, Comparison> = {
  // Calls all notations equal; as the sort is stable, they stay as they were listed.
  SORT_BY_ORIGINAL: () => 0,
  SORT_BY_HUE: ({ orvik: a }, { orvik: b }) => a.hue - b.hue,
  // A difference of 0 in whiteness is falsy and lets chromaticness decide: of two notations with
  // whiteness 90, the one with chromaticness 5 comes before the one with 10.
  SORT_BY_NUANCE: ({ orvik: a }, { orvik: b }) =>
    b.whiteness - a.whiteness || a.chromaticness - b.chromaticness,
};

/** The notations that the navigator shows, in their order. */
export const getVisibleNotations = (
  { hue, nuance, order }: VisibilityFilterState,
  notations: readonly OrvikColorNotation[],
): OrvikColorNotation[] =>
  notations.filter(hueFilters[hue]).filter(nuanceFilters[nuance]).sort(orders[order]);
