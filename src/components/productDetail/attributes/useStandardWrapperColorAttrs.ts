/*
 * Decides whether a color's values are shown and where they come from. Outside the Pelmont edition
 * ColorAttrHelper computes them; within it only a scan with visible values is computed, and the
 * rest gets catalogue rows that arrive later. The result is null when there is no color, no rows
 * have come or the values are withheld.
 */
import { useSearchResultMatchingLab } from '@/app/hooks/SearchResultProvider';
import { useHideScanValues, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { isScan } from '@/color/items/isScan';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import { pelmontColorAttrs } from '@/edition-features/pelmontCatalogue/pelmontAttributes';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ColorAttrHelper } from './ColorAttrHelper';
import { usePelmontAttributes } from './usePelmontAttributes';

interface ColorAttrsOptions {
  standardWrapper?: ColorWrapper | null;
  /** Shows the values of a scan even where the settings hide them. */
  ignoreHideScanValues?: boolean;
}

/** The values of a color, as far as edition and settings show them. */
export function useStandardWrapperColorAttrs({
  standardWrapper,
  ignoreHideScanValues = false,
}: ColorAttrsOptions): FilterDescriptor[] | null {
  // The hook has to stay on the left of &&: on the right it would be skipped when the option is
  // set, and the order of hooks would change.
  const areScanValuesHidden = useHideScanValues() && !ignoreHideScanValues;
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  const matchingLab = useSearchResultMatchingLab();
  const catalogueRows = usePelmontAttributes(standardWrapper, pelmontColorAttrs);
  const color = standardWrapper?.selectedColor();
  if (!standardWrapper || !color) return null;

  const isShownScan = isScan(standardWrapper) && !areScanValuesHidden;
  if (themeManager.isPelmont && !isShownScan) return catalogueRows;
  const showsAllColors =
    ignoreHideScanValues || !themeProvider.options.productDetails?.hideProductColorValues;
  // The option also lifts an edition's hiding of product values, but a Corvane product stays
  // without values even then.
  const isShown = isShownScan || (showsAllColors && !isCorvaneProduct(standardWrapper));
  return isShown ? new ColorAttrHelper(color, illuminant, observer, batch, matchingLab).attributes() : null;
}
