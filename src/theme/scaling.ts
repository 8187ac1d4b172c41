import { Dimensions } from 'react-native';
import { runsInBrowser } from '@/platform/runsInBrowser';

/** The screen, in points, for which the app's sizes are drawn. */
const designWidth = 350;
const designHeight = 680;

const { width, height } = Dimensions.get('window');
const widthFactor = Math.min(width, height) / designWidth;
// A phone may only lie on its side; a wide browser window is as low as it looks.
const tallSide = runsInBrowser && width > height ? Math.max(height, designHeight) : Math.max(width, height);
const heightFactor = tallSide / designHeight;

/** Grows with the width of the screen. */
export const scale = (size: number): number => size * widthFactor;

/** Grows with the height of the screen. */
export const verticalScale = (size: number): number => size * heightFactor;

/** Grows with the width of the screen, but only by a part of it: for text. */
export const moderateScale = (size: number, part = 0.5): number => size + (scale(size) - size) * part;
