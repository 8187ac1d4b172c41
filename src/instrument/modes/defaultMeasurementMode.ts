import { MeasurementMode } from '@/color-science/MeasurementMode';
import { themeManager, themeProvider } from '@/theme/themeManager';

/** The edition's mode until the user or an instrument chooses another. */
export function defaultMeasurementMode(): MeasurementMode {
  if (themeManager.isColorZephor) return MeasurementMode.M2;
  if (themeManager.isPelmont) return MeasurementMode.SCI;
  const { defaultHardware } = themeProvider.options;
  return defaultHardware === 'brantix' || defaultHardware === 'brantix_3'
    ? MeasurementMode.SCI
    : MeasurementMode.M2;
}
