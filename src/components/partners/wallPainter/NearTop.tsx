/*
 * Lays its children centered over the top of the screen. The padding is the safe area inset plus a
 * scaled 64, and touches pass through to what lies beneath.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scale, verticalScale } from '@/theme/scaling';

/** Below the buttons of the header; lets touches through. */
export const NearTop = ({ children }: { children: ReactNode }) => (
  <View
    pointerEvents="none"
    style={[styles.place, { paddingTop: useSafeAreaInsets().top + verticalScale(64) }]}
  >
    {children}
  </View>
);

/**
 * Absolute and without a bottom edge, so the place is only as high as its padding and children.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingHorizontal: scale(16),
  },
});
