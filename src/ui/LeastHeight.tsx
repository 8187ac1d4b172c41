import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

interface LeastHeightProps {
  height: number;
  children: ReactNode;
}

/** For a page that shares the window out among its parts: where the window is lower, it scrolls. */
export const LeastHeight = ({ height, children }: LeastHeightProps) => (
  // Where it is not, an iPhone would still let the page be pulled.
  <ScrollView alwaysBounceVertical={false} contentContainerStyle={[styles.page, { minHeight: height }]}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
