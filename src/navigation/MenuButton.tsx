/*
 * Draws a header button whose icon depends first on an option of the theme and then on the
 * platform.
 */
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { Icons } from '@/res/Images';
import { themeProvider } from '@/theme/themeManager';
import { NavIconButton } from '@/ui/header/NavIconButton';

interface MenuButtonProps {
  tintColor?: string;
  onPress: () => void;
}

/** Opens the menu of a screen. */
export function MenuButton(props: MenuButtonProps) {
  const icon = themeProvider.options.useExportIconAsMenuIcon
    ? { source: Icons.export }
    : { ionicon: host.os === 'ios' ? ('ellipsis-horizontal' as const) : ('ellipsis-vertical' as const) };
  // The label stands after both spreads, so neither of them can replace it.
  return <NavIconButton {...icon} {...props} accessibilityLabel={strings.common.actions_header} />;
}
