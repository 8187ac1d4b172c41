import { useHideScanValues } from '@/app/hooks/storeHooks';
import { isScan } from '@/color/items/isScan';
import { themeProvider } from '@/theme/themeManager';

/** Users choose whether scans show their values, editions whether products do. */
export function useHidesColorValues(item: unknown): boolean {
  const areScanValuesHidden = useHideScanValues();
  return isScan(item)
    ? areScanValuesHidden
    : (themeProvider.options.productDetails?.hideProductColorValues ?? false);
}
