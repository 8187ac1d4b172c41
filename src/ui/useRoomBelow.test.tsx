/*
 * Checks the room kept below the last row, with the hook rendered inside made-up safe-area insets.
 * The first table varies the phone's bar and the tab bar, the second the platform while a keyboard
 * shows.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { setHost } from '@/platform/host';
import { keyboard } from '@/platform/keyboard';
import { useRoomBelow } from './useRoomBelow';

const usual = 16;

// A bar of 48 gives 48 + 8 = 56. Without a bar the extra 8 is dropped too, so the usual 16
// remains.
it.each([
  { of: 'a phone without a bar', bar: 0, tabs: undefined, room: usual },
  { of: 'a phone with a bar', bar: 48, tabs: undefined, room: 56 },
  { of: 'a tab, whose bar already lies above it', bar: 48, tabs: 100, room: usual },
])('stays clear of the end of $of', async ({ bar, tabs, room }) => {
  const insets = { top: 24, left: 0, right: 0, bottom: bar };
  // An undefined tab height reads the same as having no tab bar at all.
  const wrapper = ({ children }: PropsWithChildren) => (
    <SafeAreaInsetsContext value={insets}>
      <BottomTabBarHeightContext value={tabs}>{children}</BottomTabBarHeightContext>
    </SafeAreaInsetsContext>
  );
  const { result } = await renderHook(() => useRoomBelow(usual), { wrapper });
  expect(result.current).toBe(room);
});

it.each([
  { os: 'android', room: usual },
  { os: 'ios', room: 42 },
] as const)(
  "leaves no room for the phone's bar where the page ends above the keyboard: $os",
  async ({ os, room }) => {
    setHost({ os });
    jest.spyOn(keyboard, 'isVisible').mockReturnValue(true);
    const wrapper = ({ children }: PropsWithChildren) => (
      <SafeAreaInsetsContext value={{ top: 24, left: 0, right: 0, bottom: 34 }}>
        {children}
      </SafeAreaInsetsContext>
    );
    const { result } = await renderHook(() => useRoomBelow(usual), { wrapper });
    expect(result.current).toBe(room);
  },
);
