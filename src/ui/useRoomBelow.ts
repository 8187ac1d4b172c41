import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * How far above the end of a page its last row or button stays. Without a tab bar the phone's own bar covers that end,
 * which on Android may hold three buttons.
 */
export function useRoomBelow(usual: number): number {
  const { bottom } = useSafeAreaInsets();
  const hasTabBar = useContext(BottomTabBarHeightContext) !== undefined;
  return hasTabBar ? usual : Math.max(usual, bottom && bottom + 8);
}
