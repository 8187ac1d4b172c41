/*
 * Closes a screen by a cross on each platform, drawn by the Android button or by NavIconButton.
 */
import { useNavigation } from '@react-navigation/native';
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { AndroidCloseButton } from './AndroidCloseButton';
import { NavIconButton } from './NavIconButton';

interface CloseNavButtonProps {
  onPress?: () => void;
  tintColor?: string;
}

export function CloseNavButton({ onPress, tintColor }: CloseNavButtonProps) {
  const navigation = useNavigation();
  if (host.os === 'android') return <AndroidCloseButton color={tintColor} onPress={onPress} />;
  // NavIconButton has no press action of its own, so going back is supplied here, while the
  // Android button brings its own.
  return (
    <NavIconButton
      ionicon="close"
      tintColor={tintColor}
      onPress={onPress ?? (() => navigation.goBack())}
      accessibilityLabel={strings.buttons.close}
    />
  );
}
