import { type ColorItem, extractColorProvider } from '@/app/hooks/extractColorProvider';
import { getScan } from '@/color/items/getScan';
import { themeProvider } from '@/theme/themeManager';

// A scan with a curve of the batch "po-2" can be mixed as a custom paint by the partner.

/** The curve that the partner formulates from, in editions that offer it. */
export function extractPelmontCurve(item: unknown): readonly number[] | undefined {
  if (!themeProvider.options.enableFormulations) return undefined;
  return getScan(item)?.batched_curves?.find(({ batch }) => batch === 'po-2')?.curve;
}

export const isTolvaneFormulationScan = (item: unknown): boolean => extractPelmontCurve(item) !== undefined;

/** In gloss units. */
export function extractGloss(item: ColorItem | null | undefined): number | undefined {
  const gloss = extractColorProvider(item)?.gloss;
  return gloss && gloss.gloss * 100;
}
