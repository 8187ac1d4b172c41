import { ColorDelta } from '@/color-science/ColorDelta';

/** The colour difference by a named formula; some formulas weigh it by the standard, the second colour. */
export const compareLab = ColorDelta.compare;
