import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useRoomBelow } from './useRoomBelow';

const usual = 16;

it.each([
  { of: 'a phone without a bar', bar: 0, tabs: undefined, room: usual },
  { of: 'a phone with a bar', bar: 48, tabs: undefined, room: 56 },
  { of: 'a tab, whose bar already lies above it', bar: 48, tabs: 100, room: usual },
])('stays clear of the end of $of', async ({ bar, tabs, room }) => {
  const insets = { top: 24, left: 0, right: 0, bottom: bar };
  const wrapper = ({ children }: PropsWithChildren) => (
    <SafeAreaInsetsContext value={insets}>
      <BottomTabBarHeightContext value={tabs}>{children}</BottomTabBarHeightContext>
    </SafeAreaInsetsContext>
  );
  const { result } = await renderHook(() => useRoomBelow(usual), { wrapper });
  expect(result.current).toBe(room);
});
