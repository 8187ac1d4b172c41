/*
 * Pins its children over the lower end of their parent and shares the distance below them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scale } from '@/theme/scaling';

/**
 * An inset of 34 gives 34, while one of 0 gives scale(8).
 */
export const useRoomBelowRow = (): number => Math.max(useSafeAreaInsets().bottom, scale(8));

/** Buttons that float above the lower end of a page. */
export const FloatingRow = ({ children }: { children: ReactNode }) => (
  <View style={[styles.row, { bottom: useRoomBelowRow() }]}>{children}</View>
);

const styles = StyleSheet.create({
  row: { position: 'absolute', left: scale(16), right: scale(16), flexDirection: 'row', gap: scale(8) },
});
