/*
 * Chooses between the Android and iOS forms of a header title. The platform is asked here alone,
 * so callers use one component and both forms share the props declared below.
 */
import type { ImageSourcePropType } from 'react-native';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { host } from '@/platform/host';
import { themeProvider } from '@/theme/themeManager';
import { NavTitleAndroid, NavTitleWithIconAndroid } from './NavTitleAndroid';
import { NavTitleIOS, NavTitleWithIconIOS } from './NavTitleIOS';

export interface NavTitleProps {
  title?: string;
  color?: string;
}

export interface NavTitleWithIconProps {
  title: string;
  textColor: string;
  source: ImageSourcePropType;
}

/** A header title. The route's own title goes before the given one. */
export function NavTitle({ title, color = themeProvider.colors.navigation.content }: NavTitleProps) {
  // With `||` an empty route title also gives way to the given one: '' and "Compare" show
  // "Compare".
  const shownTitle = useNavigationParam<string>('title') || title;
  // An empty heading would still be read.
  if (!shownTitle) return null;
  return host.os === 'android' ? (
    <NavTitleAndroid title={shownTitle} color={color} />
  ) : (
    <NavTitleIOS title={shownTitle} color={color} />
  );
}

export const NavTitleWithIcon = (props: NavTitleWithIconProps) =>
  host.os === 'android' ? <NavTitleWithIconAndroid {...props} /> : <NavTitleWithIconIOS {...props} />;
