import { moderateScale, verticalScale } from '@/theme/scaling';

/** The room that charts of reflectance curves leave for their axes, and around the curves. */
export const curveFrame = {
  dims: {
    padding: {
      left: moderateScale(48),
      right: moderateScale(24),
      top: verticalScale(10),
      bottom: verticalScale(48),
    },
  },
  domainPadding: { x: moderateScale(10), y: moderateScale(20) },
};
