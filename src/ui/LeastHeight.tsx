import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';

interface LeastHeightProps {
  height: number;
  children: ReactNode;
}

/** For a page that shares the window out among its parts: where a browser's window is lower, it scrolls. */
export const LeastHeight = ({ height, children }: LeastHeightProps) =>
  runsInBrowser ? (
    <ScrollView contentContainerStyle={[styles.page, { minHeight: height }]}>{children}</ScrollView>
  ) : (
    children
  );

const styles = StyleSheet.create({ page: { flex: 1 } });
