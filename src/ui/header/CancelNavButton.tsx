/*
 * Leaves a screen by a cross on Android and by a text button elsewhere.
 */
import { useNavigation } from '@react-navigation/native';
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { AndroidCloseButton } from './AndroidCloseButton';
import { NavTextButton } from './NavTextButton';

export function CancelNavButton({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  // An undefined `onPress` can be passed on here, since the Android button goes back by itself;
  // NavTextButton does not.
  if (host.os === 'android') return <AndroidCloseButton onPress={onPress} />;
  return <NavTextButton title={strings.buttons.cancel} onPress={onPress ?? (() => navigation.goBack())} />;
}
