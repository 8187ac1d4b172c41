import { appSize } from '@/platform/browser/appFrame';

/** The screen, in points, for which the app's sizes are drawn. */
const designWidth = 350;
const designHeight = 680;
/** Lower windows are scrolled: smaller letters couldn't be read. */
const leastHeight = 568;

// A phone may only lie on its side.
const { width, height } = appSize();
const heightFactor = Math.max(width, height, leastHeight) / designHeight;
// Boxes that grow with the height couldn't hold what grows with the whole width of a tablet.
const widthFactor = Math.min(Math.min(width, height) / designWidth, 1.15 * heightFactor);

/** Grows with the width of the screen. */
export const scale = (size: number): number => size * widthFactor;

/** Grows with the height of the screen. */
export const verticalScale = (size: number): number => size * heightFactor;

/** Grows with the width of the screen, but only by a part of it: for text. */
export const moderateScale = (size: number, part = 0.5): number => size + (scale(size) - size) * part;
