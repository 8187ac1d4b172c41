import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scale, verticalScale } from '@/theme/scaling';

/** Below the buttons of the header, on a dark ground of its own, as a photo may be white; lets touches through. */
export const NoticeOnPhoto = ({ children }: { children: ReactNode }) => (
  <View
    pointerEvents="none"
    style={[styles.place, { paddingTop: useSafeAreaInsets().top + verticalScale(64) }]}
  >
    <View aria-live="polite" style={styles.notice}>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingHorizontal: scale(16),
  },
  notice: {
    gap: verticalScale(8),
    paddingHorizontal: scale(16),
    paddingVertical: verticalScale(10),
    borderRadius: scale(20),
    backgroundColor: '#2C2C2EE6',
  },
});
