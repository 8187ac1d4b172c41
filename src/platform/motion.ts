/*
 * Passes on the system's reduced-motion setting, as it stands now and as it changes until the
 * listener is removed.
 */
import { AccessibilityInfo } from 'react-native';

/** Whether the user asks for less movement. */
export const motion = {
  isReduced: (): Promise<boolean> => AccessibilityInfo.isReduceMotionEnabled(),
  onChange(listener: (isReduced: boolean) => void): () => void {
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', listener);
    return () => subscription.remove();
  },
};
