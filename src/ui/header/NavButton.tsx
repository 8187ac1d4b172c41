/*
 * A touch area that fills its header slot and centers its content; the caller's style comes last
 * and wins.
 */
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';

export const NavButton = ({ style, ...props }: TouchableOpacityProps) => (
  <TouchableOpacity accessibilityRole="button" {...props} style={[styles.button, style]} />
);

const styles = StyleSheet.create({
  button: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
});
