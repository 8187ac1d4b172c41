import { contrastingHex } from '@/color/contrastingHex';
import type { Conditions } from '@/color-science/conditions';
import { themeProvider } from '@/theme/themeManager';
import { type ColorItem, extractColorProvider } from './extractColorProvider';
import { useSearchResultMatchingLab } from './SearchResultProvider';
import { useIlluminantAndObserver } from './storeHooks';
import { useTargetBatch } from './useTargetBatch';

type ProductColorOptions = Parameters<typeof contrastingHex>[1] & {
  /** The Lab on which a search has matched the colour. */
  matchedLab?: Conditions | null;
};

/**
 * How a colour looks under the user's conditions, with a text colour that reads on it. A match looks as it was
 * compared: under others, two colours that are the same to the search would differ on the screen.
 */
export const useProductColor = (item?: ColorItem | null, options: ProductColorOptions = {}) => {
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  const matchingLab = useSearchResultMatchingLab();
  const color = extractColorProvider(item);
  if (!color) {
    const { background, content } = themeProvider.colors.card;
    return { hex: background, conHex: content, lab: matchingLab ?? undefined, spectrum: undefined };
  }
  const { matchedLab = matchingLab, ...contrast } = options;
  const shown = matchedLab ?? { illuminant, observer };
  const hex = color.labColor(shown.illuminant, shown.observer, { batch }).hex();
  return {
    hex,
    conHex: contrastingHex(hex, contrast),
    lab: matchingLab ?? color.labColor(illuminant, observer, { batch }),
    spectrum: color.spectrum({ batch }) ?? undefined,
  };
};
