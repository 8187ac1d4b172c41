/*
 * Provides render functions for the header, made once at module level, so that effects which
 * depend on them do not run again at each render.
 */
import { useNavigation } from '@react-navigation/native';
import { strings } from '@/i18n/strings';
import { NavBarRightButtons } from '@/navigation/NavBarRightButtons';
import { NavTextButton } from '@/ui/header/NavTextButton';

/** For a page that joins its menu to the header. */
export const menuButton = () => <NavBarRightButtons menu hideBattery />;

function DoneButton() {
  const navigation = useNavigation();
  // After the first press the page is no longer focused, so a quick second one does not lead back
  // twice.
  const goBack = () => {
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  };
  return <NavTextButton right title={strings.buttons.done} onPress={goBack} />;
}

/** Leads back. */
export const doneButton = () => <DoneButton />;
