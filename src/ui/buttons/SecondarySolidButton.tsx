/*
 * Gives SolidButton the theme's secondary colors, set after the spread so that a caller's `color`
 * or `textColor` has no effect.
 */
import { themeProvider } from '@/theme/themeManager';
import { SolidButton, type SolidButtonProps } from './SolidButton';

export function SecondarySolidButton(props: SolidButtonProps) {
  const { background, content } = themeProvider.colors.secondaryButton;
  return <SolidButton {...props} color={background} textColor={content} />;
}
