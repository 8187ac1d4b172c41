import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

const WallPainterScreen = lazy(async () => ({
  default: (await import('./WallPainterScreen')).WallPainterScreen,
}));

/** Few people paint walls, so the page is loaded when it is opened first. */
export const WallPainterPage = () => (
  <Suspense fallback={<View style={styles.black} />}>
    <WallPainterScreen />
  </Suspense>
);

const styles = StyleSheet.create({ black: { flex: 1, backgroundColor: '#000000' } });
