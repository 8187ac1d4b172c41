import type { ViewStyle } from 'react-native';

/** For what is cut to its frame, which would hide the mark of the focus around it. */
export const innerFocusMark: ViewStyle = { outlineOffset: -3 };
