/*
 * Draws a NavIconButton whose icon is fixed to a checkmark, whatever props come in.
 */
import { NavIconButton } from './NavIconButton';

interface NavCheckButtonProps {
  onPress?: () => void;
  disabled?: boolean;
}

export const NavCheckButton = (props: NavCheckButtonProps) => (
  <NavIconButton {...props} ionicon="checkmark" />
);
