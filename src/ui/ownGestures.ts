import type { ViewStyle } from 'react-native';

/** For views that follow the fingers themselves; a browser would scroll or enlarge the whole page instead. */
export const ownGestures = { touchAction: 'none' } as ViewStyle;
