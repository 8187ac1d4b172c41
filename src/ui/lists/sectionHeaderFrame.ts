/*
 * Width and paddings that both section headers share, scaled once when the module loads.
 */
import type { ViewStyle } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';

export const sectionHeaderFrame: ViewStyle = {
  width: '100%',
  paddingHorizontal: scale(8),
  paddingTop: verticalScale(8),
  paddingBottom: scale(4),
};
