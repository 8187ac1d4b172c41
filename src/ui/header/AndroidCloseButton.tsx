/*
 * A cross for Android headers; a `color` or `onPress` left undefined takes the default of
 * AndroidGlyphButton, which is the navigation color or going back.
 */
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { AndroidGlyphButton } from './AndroidGlyphButton';

interface AndroidCloseButtonProps {
  onPress?: () => void;
  color?: string;
}

export const AndroidCloseButton = ({ onPress, color }: AndroidCloseButtonProps) => (
  <AndroidGlyphButton
    name="close"
    size={verticalScale(16)}
    color={color}
    onPress={onPress}
    accessibilityLabel={strings.buttons.close}
  />
);
