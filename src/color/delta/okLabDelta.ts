import { ColorDelta } from '@/color-science/ColorDelta';
import { componentDifferences } from '@/color-science/componentDifferences';
import type { OkLab } from '@/color-science/oklab';
import { componentDelta } from './componentDelta';

// OKLab has the axes of CIE Lab, and so the same differences.

/** Signed, sample − standard. */
export const okLabComponents = (sample: OkLab, standard: OkLab) => componentDifferences(sample, standard);

export const componentDeltaOKLab = (component: string, sample: OkLab, standard: OkLab): number | undefined =>
  componentDelta(component, sample, standard);

export const okLabDistance = (first: OkLab, second: OkLab): number =>
  ColorDelta.compare('de_76', first, second);
