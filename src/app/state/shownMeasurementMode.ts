import type { MeasurementMode } from '@/color-science/MeasurementMode';
import type { RootState } from './RootState';

export type ColorsOnShow = Pick<RootState, 'colorNotation' | 'productSearch' | 'compare'>;

/** In which colours are shown: the user's own mode, unless one that is matched or compared has no values for it. */
export function shownMeasurementMode({
  colorNotation,
  productSearch,
  compare,
}: ColorsOnShow): MeasurementMode {
  const { measurementMode, modeOfColor } = colorNotation;
  const onShow = [productSearch.currentSearchWrapper, compare.currentStandard, compare.currentSample];
  return modeOfColor && onShow.includes(modeOfColor.color) ? modeOfColor.mode : measurementMode;
}
