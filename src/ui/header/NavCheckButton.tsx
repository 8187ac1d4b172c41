/*
 * A checkmark that confirms; icon and label follow the spread, so props can't replace them.
 */
import { strings } from '@/i18n/strings';
import { NavIconButton } from './NavIconButton';

interface NavCheckButtonProps {
  onPress?: () => void;
  disabled?: boolean;
}

export const NavCheckButton = (props: NavCheckButtonProps) => (
  <NavIconButton {...props} ionicon="checkmark" accessibilityLabel={strings.buttons.done} />
);
