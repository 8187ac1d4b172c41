/*
 * Shows an icon inside React Navigation's header button, in the theme's navigation color unless a
 * tint is given. Pressing does nothing without `onPress`, so callers that want to go back must
 * pass that themselves.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { HeaderButton } from '@react-navigation/elements';
import type { ComponentProps } from 'react';
import { Image, type ImageSourcePropType } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { NAV_ICON_SIZE, NAV_TARGET_HEIGHT } from './navIconSize';

interface NavIconButtonProps {
  onPress?: () => void;
  disabled?: boolean;
  /**
   * The three kinds of icon don't exclude one another: each one given is drawn, in the order
   * picture, Ionicon, Material icon. Pass just one for a single icon.
   */
  source?: ImageSourcePropType;
  ionicon?: ComponentProps<typeof Ionicons>['name'];
  materialIcon?: ComponentProps<typeof MaterialIcons>['name'];
  /**
   * Changes the drawing only; the button keeps its minimum height of 44 even around a small icon.
   */
  iconSize?: number;
  tintColor?: string;
  /**
   * The icon carries no text, so without this a screen reader has no name to read out.
   */
  accessibilityLabel?: string;
}

export const NavIconButton = ({
  onPress,
  disabled,
  source,
  ionicon,
  materialIcon,
  iconSize = NAV_ICON_SIZE,
  tintColor = themeProvider.colors.navigation.content,
  accessibilityLabel,
}: NavIconButtonProps) => (
  <HeaderButton
    onPress={onPress}
    disabled={disabled}
    accessibilityLabel={accessibilityLabel}
    style={{ minHeight: NAV_TARGET_HEIGHT }}
  >
    {source && (
      <Image
        source={source}
        resizeMode="contain"
        tintColor={tintColor}
        style={{ width: iconSize, height: iconSize }}
      />
    )}
    {ionicon && <Ionicons name={ionicon} size={iconSize} color={tintColor} />}
    {materialIcon && <MaterialIcons name={materialIcon} size={iconSize} color={tintColor} />}
  </HeaderButton>
);
