/*
 * Puts the standard and sample curves into short texts, a name followed by a few reflectances.
 * Curves that are null are left out together with their names; the difference and the companion
 * are not described.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { sourceName } from '@/color/items/sourceName';
import { strings } from '@/i18n/strings';
import type { CurvePoint } from './curveOf';
import type { ComparedWrappers } from './getCompanionModes';
import type { SpectralCurves } from './spectralCurves';

/** Near enough to tell a shape from, and few enough to listen to. */
const stepNm = 50;

/**
 * Picks existing points and does not interpolate: a point at 450 nm with 0.423 becomes "450 nm
 * 42%", and one at 460 nm is skipped.
 */
export const curveInWords = (curve: readonly CurvePoint[]): string[] =>
  curve.filter(({ x }) => x % stepNm === 0).map(({ x, y }) => `${x} nm ${Math.round(100 * y)}%`);

/**
 * The fallback also replaces an empty source name.
 */
const describe = (wrapper: ColorWrapper | null | undefined, curve: CurvePoint[] | null, fallback: string) => [
  (wrapper && sourceName(wrapper)) || fallback,
  ...curveInWords(curve ?? []),
];

/** The curves in words. */
export function describeCurves(
  { standardWrapper, sampleWrapper }: ComparedWrappers,
  { standard, sample }: SpectralCurves,
): string[] {
  const { color_sensor } = strings;
  return [
    ...(standard ? describe(standardWrapper, standard, color_sensor.standard) : []),
    ...(sample ? describe(sampleWrapper, sample, color_sensor.sample) : []),
  ];
}
