import type { LabCoordinates } from '@/color-science/cieLab';
import { componentDifferences } from '@/color-science/componentDifferences';

/** Sample − standard in "L", "a", "b", "C" (chroma) or "H" (hue, without a sign); nothing for any other text. */
export function componentDelta(
  component: string,
  sample: LabCoordinates,
  standard: LabCoordinates,
): number | undefined {
  const { dL, da, db, dC, dH } = componentDifferences(sample, standard);
  return new Map([
    ['L', dL],
    ['a', da],
    ['b', db],
    ['C', dC],
    ['H', Math.abs(dH)],
  ]).get(component);
}
