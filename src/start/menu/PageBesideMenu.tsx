import { useDrawerStatus } from '@react-navigation/drawer';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

/** All pages. While the menu covers them, a browser's Tab key passes them over; phones see to that themselves. */
export function PageBesideMenu({ children }: { children: ReactElement }) {
  const isCovered = useDrawerStatus() === 'open';
  return (
    <View {...{ inert: isCovered }} style={styles.page}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
