/*
 * Lines up header items in a vertically centered row as high as the header.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

export const NavigationLeftContainer = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.row, style]} />
);

const styles = StyleSheet.create({ row: { height: '100%', flexDirection: 'row', alignItems: 'center' } });
