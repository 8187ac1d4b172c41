import { contrastingHex } from '@/color/contrastingHex';
import { themeProvider } from '@/theme/themeManager';
import { type ColorItem, extractColorProvider } from './extractColorProvider';
import { useSearchResultMatchingLab } from './SearchResultProvider';
import { useIlluminantAndObserver } from './storeHooks';
import { useTargetBatch } from './useTargetBatch';

/**
 * How a colour looks under the user's conditions, with a text colour that reads on it. On the page of a match it looks
 * as it was compared: under others, two colours that are the same to the search would differ on the screen.
 */
export const useProductColor = (
  item?: ColorItem | null,
  contrast: Parameters<typeof contrastingHex>[1] = {},
) => {
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  const matchingLab = useSearchResultMatchingLab();
  const color = extractColorProvider(item);
  if (!color) {
    const { background, content } = themeProvider.colors.card;
    return { hex: background, conHex: content, lab: matchingLab ?? undefined, spectrum: undefined };
  }
  const shown = matchingLab ?? { illuminant, observer };
  const hex = color.labColor(shown.illuminant, shown.observer, { batch }).hex();
  return {
    hex,
    conHex: contrastingHex(hex, contrast),
    lab: matchingLab ?? color.labColor(illuminant, observer, { batch }),
    spectrum: color.spectrum({ batch }) ?? undefined,
  };
};
