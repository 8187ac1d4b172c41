import type { LabCoordinates } from './cieLab';
import { toChroma } from './polar';

/** Signed, sample − standard. `dH` is positive when the sample lies counter-clockwise of the standard. */
export function componentDifferences(sample: LabCoordinates, standard: LabCoordinates) {
  const dL = sample.L - standard.L;
  const da = sample.a - standard.a;
  const db = sample.b - standard.b;
  const dC = toChroma(sample.a, sample.b) - toChroma(standard.a, standard.b);
  const size = Math.sqrt(Math.max(0, da * da + db * db - dC * dC));
  const dH = standard.a * sample.b - standard.b * sample.a >= 0 ? size : -size;
  return { dL, da, db, dC, dH };
}
