import { ShowCurvesMode } from '@/theme/Theme';

/** Whether the edition shows spectral curves while the app works for this instrument family. */
export const shouldShowCurves = (mode: ShowCurvesMode | undefined, hardwareMode: string): boolean =>
  mode === ShowCurvesMode.AlwaysShow ||
  (mode === ShowCurvesMode.ShowWhenUsingBrantixDevice && hardwareMode === 'brantix');
