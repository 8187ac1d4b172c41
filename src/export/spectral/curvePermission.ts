/*
 * Decides whether the curve of a colour exists in a batch and may be exported. Wrappers are judged
 * by their selected colour, through the same test as readings.
 */
import type { BatchedSpectrum } from '@/color/BatchedSpectrum';
import type { ColorProvider } from '@/color/ColorProvider';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ModelDetector } from '@/color-science/ModelDetector';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { themeProvider } from '@/theme/themeManager';

type Color = ColorProvider | null | undefined;

/**
 * An empty curve counts as none, and so does a missing colour, so callers have just undefined to
 * check.
 */
export function curveOf(color: Color, batch: string): BatchedSpectrum | undefined {
  const spectrum = color?.spectrum({ batch });
  return spectrum?.curve.length ? spectrum : undefined;
}

/** Whether the curve of a reading may leave the app. */
export const colorReadingCanExportCurve = (reading: Color, batch = reduxTargetBatch()): boolean =>
  !themeProvider.options.sharing?.disableSpectralCurveSharing &&
  curveOf(reading, batch) !== undefined &&
  !ModelDetector.isColorZephor3(reading?.model);

/**
 * Without a wrapper there is no colour and so no curve, which makes the answer false.
 */
export const wrapperCanExportCurve = (
  wrapper: ColorWrapper | null | undefined,
  batch = reduxTargetBatch(),
): boolean => colorReadingCanExportCurve(wrapper?.selectedColor(), batch);
