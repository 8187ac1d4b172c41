import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsAboveKeyboard } from './inputs/useIsAboveKeyboard';

/**
 * How far above the end of a page its last row or button stays. Without a tab bar or a keyboard the phone's own bar
 * covers that end, which on Android may hold three buttons.
 */
export function useRoomBelow(usual: number): number {
  const { bottom } = useSafeAreaInsets();
  const hasTabBar = useContext(BottomTabBarHeightContext) !== undefined;
  const isAboveKeyboard = useIsAboveKeyboard();
  return hasTabBar || isAboveKeyboard ? usual : Math.max(usual, bottom && bottom + 8);
}
