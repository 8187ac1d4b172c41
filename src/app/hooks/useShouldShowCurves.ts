import { themeProvider } from '@/theme/themeManager';
import { shouldShowCurves } from '../state/shouldShowCurves';
import { useHardwareMode } from './useHardwareMode';

export const useShouldShowCurves = () =>
  shouldShowCurves(themeProvider.options.productDetails?.showCurves, useHardwareMode());
