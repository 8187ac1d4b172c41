/*
 * Turns a few flags and two colors into the shape and ground of a button, and puts either the
 * children or a spinner inside. The styles form a list in which later entries win, so the order of
 * that list decides what happens when flags are combined. SolidButton builds on it and adds the
 * text.
 */
import type { ReactNode } from 'react';
import {
  type ColorValue,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '../ActivityIndicator';

export interface RawButtonProps extends TouchableOpacityProps {
  children?: ReactNode;
  /** Shows a spinner; the button still takes presses unless it is disabled too. */
  loading?: boolean;
  thin?: boolean;
  square?: boolean;
  outline?: boolean;
  color?: ColorValue;
  /**
   * Colors the spinner only. The children have to bring their own color.
   */
  textColor?: ColorValue;
}

/** The body of the filled buttons around any content. */
export function RawButton({
  children,
  loading = false,
  thin = false,
  square = false,
  outline = false,
  color = themeProvider.colors.primaryButton.background,
  textColor = themeProvider.colors.primaryButton.content,
  style,
  ...props
}: RawButtonProps) {
  // An outlined button moves `color` from the ground to the border. Both cases set the same border
  // fields, so neither depends on what the base style says about them.
  const look: ViewStyle = outline
    ? { backgroundColor: 'transparent', borderWidth: 2, borderStyle: 'solid', borderColor: color }
    : { backgroundColor: color, borderWidth: 0, borderColor: 'transparent' };
  // The order of the styles matters: `square` comes after the Pelmont corners, so a square button
  // has a radius of 10 there, not 4, and the caller's `style` comes last and beats both.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...props}
      style={[
        styles.button,
        look,
        themeManager.isPelmont && styles.pelmont,
        square && styles.square,
        thin && styles.thin,
        style,
      ]}
    >
      {loading ? <ActivityIndicator color={textColor} /> : children}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: verticalScale(46),
    borderRadius: 50,
    paddingHorizontal: scale(16),
    alignItems: 'center',
    justifyContent: 'center',
  },
  pelmont: { borderRadius: 4 },
  square: { borderRadius: 10 },
  thin: { minHeight: verticalScale(30) },
});
