/*
 * Draws a round icon button for the playback controls, which stays in place but faded while it is
 * disabled.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';

interface PlaybackButtonProps {
  /**
   * Typed by the icon set itself, so an unknown name doesn't compile.
   */
  icon: ComponentProps<typeof FontAwesome>['name'];
  label: string;
  onPress: () => void;
  disabled?: boolean;
}

export function PlaybackButton({ icon, label, onPress, disabled = false }: PlaybackButtonProps) {
  const { content } = themeProvider.colors.primary;
  // The two digits after the colour are its opacity, about 13 percent, so content has to be a hex
  // colour of six digits.
  return (
    <Pressable
      role="button"
      accessibilityLabel={label}
      disabled={disabled}
      hitSlop={8}
      onPress={onPress}
      style={[styles.button, { backgroundColor: `${content}22` }, disabled && styles.disabled]}
    >
      <FontAwesome name={icon} size={scale(13)} color={content} />
    </Pressable>
  );
}

/**
 * Half of it is the corner radius, which makes the square a circle.
 */
const side = scale(34);

const styles = StyleSheet.create({
  button: {
    width: side,
    height: side,
    borderRadius: side / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.35 },
});
