import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';

/** The notation closest in blackness and chromaticness, whatever its hue; the first of equals. */
export function nearestNuance(
  notations: readonly OrvikColorNotation[],
  { orvik: wanted }: OrvikColorNotation,
): OrvikColorNotation | undefined {
  const distanceTo = ({ orvik }: OrvikColorNotation) =>
    (orvik.blackness - wanted.blackness) ** 2 + (orvik.chromaticness - wanted.chromaticness) ** 2;
  return notations.reduce<OrvikColorNotation | undefined>(
    (best, notation) => (best && distanceTo(best) <= distanceTo(notation) ? best : notation),
    undefined,
  );
}
