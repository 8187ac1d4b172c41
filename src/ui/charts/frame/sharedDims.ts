import { moderateScale, verticalScale } from '@/theme/scaling';

/** What a chart leaves free around its plot, for axes and their labels. */
export interface ChartDims {
  padding: { top: number; bottom: number; left: number; right: number };
}

const withRightPadding = (right: number): ChartDims => ({
  padding: {
    top: verticalScale(6),
    bottom: verticalScale(32),
    left: moderateScale(36),
    right: moderateScale(right),
  },
});

export const SharedDims = withRightPadding(6);
export const SharedDimsWithRightAxis = withRightPadding(18);
export const SharedDimsWithBigRightAxis = withRightPadding(54);
