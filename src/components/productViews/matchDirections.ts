/*
 * Puts the difference between a scan and a product into a direction and a rounded percentage, for
 * lightness, saturation and hue. The scan is the reference, so the words tell how the product
 * departs from it. Each result is undefined when a Lab is missing or the difference is too small.
 */
import { describeDifference } from '@/color-science/describeDifference';
import type { Lab } from '@/color-science/Lab';

export interface LabPair {
  /** The Lab of the product. */
  sampleLab?: Lab | null;
  /** The Lab of the scan. */
  standardLab?: Lab | null;
}

/** Percent from which on a difference is worth a word. */
const threshold = 2;

const describe = ({ sampleLab, standardLab }: LabPair) =>
  sampleLab && standardLab ? describeDifference(standardLab, sampleLab) : undefined;

/**
 * Judges the rounded percentage, so 1.5 becomes 2 and still counts.
 */
const noticeable = <Direction extends { percent: number }>(direction: Direction) =>
  direction.percent < threshold ? undefined : direction;

export function lightDirection(pair: LabPair) {
  const lightness = describe(pair)?.lightness;
  return (
    lightness &&
    noticeable({ percent: Math.round(lightness.magnitude * 100), direction: lightness.direction })
  );
}

export function saturationDirection(pair: LabPair) {
  const chroma = describe(pair)?.chroma;
  return (
    chroma &&
    noticeable({
      percent: Math.round(chroma.magnitude * 250),
      direction: chroma.direction === 'more' ? ('more vivid' as const) : ('duller' as const),
    })
  );
}

/**
 * The share of a full circle: 10 degrees give 3 percent, while 5 degrees give 1 and are dropped.
 */
export function hueDirection(pair: LabPair) {
  const hue = describe(pair)?.hue;
  return (
    hue &&
    noticeable({
      percent: Math.round((hue.magnitudeDeg / 360) * 100),
      toward: hue.toward,
      hueAngle: hue.hueAngle,
    })
  );
}
