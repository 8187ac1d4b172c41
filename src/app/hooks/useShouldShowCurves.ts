import { ShowCurvesMode } from '@/theme/Theme';
import { themeProvider } from '@/theme/themeManager';
import { useHardwareMode } from './storeHooks';

/** Whether the edition shows spectral curves while the app works for this instrument family. */
export function useShouldShowCurves(): boolean {
  const hardwareMode = useHardwareMode();
  const mode = themeProvider.options.productDetails?.showCurves;
  return (
    mode === ShowCurvesMode.AlwaysShow ||
    (mode === ShowCurvesMode.ShowWhenUsingBrantixDevice && hardwareMode === 'brantix')
  );
}
