/*
 * Draws a rounded box on the theme's navigation background, with a ChartTitle on top and the
 * children beneath it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ChartTitle } from './ChartTitle';

/** Looks like the frame of a chart. */
export const ChartPanel = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={[styles.panel, { backgroundColor: themeProvider.colors.navigation.background }]}>
    <ChartTitle title={title} />
    {children}
  </View>
);

/**
 * Pads only the bottom, since ChartTitle brings its own space above.
 */
const styles = StyleSheet.create({ panel: { borderRadius: 8, paddingBottom: verticalScale(12) } });
