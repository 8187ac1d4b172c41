import { contrastingHex } from '@/color/contrastingHex';
import type { Illuminant, Observer } from '@/color-science/conditions';
import { themeProvider } from '@/theme/themeManager';
import { type ColorItem, extractColorProvider } from './extractColorProvider';
import { useSearchResultMatchingLab } from './SearchResultProvider';
import { useIlluminantAndObserver } from './storeHooks';
import { useTargetBatch } from './useTargetBatch';

/** The conditions hold for `lab` only; the rest chooses the text colour. */
type ProductColorOptions = Parameters<typeof contrastingHex>[1] & { illum?: Illuminant; obs?: Observer };

/** How a colour looks under the user's conditions, with a text colour that reads on it. */
export const useProductColor = (item?: ColorItem | null, options: ProductColorOptions = {}) => {
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  const matchingLab = useSearchResultMatchingLab();
  const color = extractColorProvider(item);
  if (!color) {
    const { background, content } = themeProvider.colors.card;
    return { hex: background, conHex: content, lab: matchingLab ?? undefined, spectrum: undefined };
  }
  const { illum = illuminant, obs = observer } = options;
  const hex = color.labColor(illuminant, observer, { batch }).hex();
  return {
    hex,
    conHex: contrastingHex(hex, options),
    lab: matchingLab ?? color.labColor(illum, obs, { batch }),
    spectrum: color.spectrum({ batch }) ?? undefined,
  };
};
