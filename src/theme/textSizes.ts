/*
 * Text sizes by name, computed once on load; they follow half the width's growth.
 */
import { moderateScale } from './scaling';

export const textSizes = {
  mini: moderateScale(8),
  small: moderateScale(10),
  medium: moderateScale(12),
  large: moderateScale(14),
  huge: moderateScale(16),
  massive: moderateScale(18),
  massive_plus: moderateScale(24),
};

export type TextSizes = typeof textSizes;
