/*
 * Hands the lines of a native text layout to the listener, reduced to width and text.
 */
import type { TextLines } from './textLines.types';

export const textLines: TextLines = (listener) => ({
  onTextLayout: ({ nativeEvent }) => listener(nativeEvent.lines.map(({ width, text }) => ({ width, text }))),
});
