import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scale } from '@/theme/scaling';

/** Buttons that float above the lower end of a page. */
export function FloatingRow({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.row, { bottom: Math.max(bottom, scale(8)) }]}>{children}</View>;
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: scale(16), right: scale(16), flexDirection: 'row', gap: scale(8) },
});
