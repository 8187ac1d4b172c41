/*
 * Passes on the lines that the native layout event reports, keeping only width and text.
 */
import type { TextLines } from './types';

export const textLines: TextLines = (listener) => ({
  onTextLayout: ({ nativeEvent }) => listener(nativeEvent.lines.map(({ width, text }) => ({ width, text }))),
});
