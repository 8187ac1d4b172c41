/*
 * Draws one FontAwesome glyph on a filled, slightly raised square. The corners follow the theme's
 * button radius, so it is a circle only where that radius is at least half of the side.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { StyleSheet, TouchableHighlight } from 'react-native';
import { themeManager, themeProvider } from '@/theme/themeManager';

type SmCircleButtonProps = Pick<
  ComponentProps<typeof FontAwesome>,
  'name' | 'size' | 'color' | 'onPress' | 'accessibilityLabel'
>;

/**
 * The press handler and the label are taken out for the touchable around the glyph; what is left,
 * the name, size and color, goes to the icon.
 */
export function SmCircleButton({ onPress, accessibilityLabel, ...glyph }: SmCircleButtonProps) {
  const { primary, primaryButton } = themeProvider.colors;
  return (
    <TouchableHighlight
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      underlayColor={primaryButton.contentSubtle}
      style={[
        styles.button,
        {
          backgroundColor: primaryButton.background,
          borderRadius: themeManager.buttonRadius,
          shadowColor: primary.background,
        },
      ]}
    >
      <FontAwesome {...glyph} />
    </TouchableHighlight>
  );
}

/**
 * The height comes from the parent and the width follows from it, so the parent needs a height of
 * its own: 40 there makes a button of 40 by 40.
 */
const styles = StyleSheet.create({
  button: {
    height: '100%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    shadowOffset: { width: 0.25, height: 0.25 },
    shadowOpacity: 0.25,
    shadowRadius: 1,
    elevation: 3,
  },
});
