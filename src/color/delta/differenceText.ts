import { ColorDelta } from '@/color-science/ColorDelta';
import { toFixedText } from '@/lib/toFixedText';

/** A colour difference with the sign of its formula: others give other figures for the same pair. */
export const differenceText = (formula: string, deltaE: number, decimals = 2): string =>
  `${toFixedText(deltaE, decimals)} ${ColorDelta.symbol(formula)}`;
