/*
 * Draws a Material icon in a touch area of at least 32 by 32, for the Android header buttons to
 * build on. They choose the glyph, its size and its label.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { themeProvider } from '@/theme/themeManager';

interface AndroidGlyphButtonProps extends TouchableOpacityProps {
  name: ComponentProps<typeof MaterialIcons>['name'];
  size: number;
  color?: string;
}

/** A header button that goes back one screen unless it is told otherwise. */
export function AndroidGlyphButton({
  name,
  size,
  color = themeProvider.colors.navigation.content,
  onPress,
  style,
  ...props
}: AndroidGlyphButtonProps) {
  // Needs a navigation container around the button, even when `onPress` is given.
  const navigation = useNavigation();
  // The role stands before the spread, so callers can replace it; `onPress` and `style` stand
  // after it, so the default press and the base style stay in force.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...props}
      onPress={onPress ?? (() => navigation.goBack())}
      style={[styles.button, style]}
    >
      <MaterialIcons name={name} size={size} color={color} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { width: 32, minHeight: 32, alignItems: 'center', justifyContent: 'center' },
});
