import { HeaderBackButton } from '@react-navigation/elements';
import {
  DrawerActions,
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { View, type ViewStyle } from 'react-native';
import { strings } from '@/i18n/strings';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { host } from '@/platform/host';
import { Icons } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { CancelNavButton } from '@/ui/header/CancelNavButton';
import { CloseNavButton } from '@/ui/header/CloseNavButton';
import { NavIconButton } from '@/ui/header/NavIconButton';
import { NavTitle } from './titles/NavTitle';

export interface ScreenProps {
  navigation: NavigationProp<ParamListBase>;
  route?: RouteProp<ParamListBase>;
}

export type HeaderOptions = NativeStackNavigationOptions;

/** From 0 (black) to 1 (white). */
function luminance(hex: string): number {
  const [red, green, blue] = [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255);
  return 0.299 * red + 0.587 * green + 0.114 * blue;
}

const isLight = luminance(themeProvider.colors.primary.background) > 0.5;

const headerBlur = isLight ? 'light' : 'dark';
export const statusBarStyle = isLight ? 'dark' : 'light';

/** `headerBlurEffect` works on phones only. */
const BrowserBlur = () => (
  <View
    style={
      {
        flex: 1,
        backgroundColor: `${themeProvider.colors.primary.background}B3`,
        backdropFilter: 'blur(16px)',
      } as ViewStyle
    }
  />
);

/** On ios the page goes on below the header, which blurs it. */
const headerGround: HeaderOptions =
  host.os === 'ios'
    ? {
        headerTransparent: true,
        headerBlurEffect: headerBlur,
        headerShadowVisible: false,
        headerBackground: runsInBrowser ? () => <BrowserBlur /> : undefined,
      }
    : {
        headerStyle: { backgroundColor: themeProvider.colors.navigation.background },
        headerShadowVisible: false,
      };

/** The route's own title: a text, or a component that the screen put there. */
function titleOf(route: ScreenProps['route']): HeaderOptions['headerTitle'] {
  const title = (route?.params as { title?: unknown } | undefined)?.title ?? '';
  return typeof title === 'string'
    ? () => <NavTitle title={title} />
    : (title as HeaderOptions['headerTitle']);
}

/** The types of the stack don't know them, but its header in browsers does. */
const titleBesideButtons = {
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { flexBasis: 'auto' },
};

/**
 * Phones have headers of their own. That of browsers says in English where its back button leads, by the names of
 * routes too, and lets a long title run on below the buttons at the right.
 */
const browserHeader: HeaderOptions = runsInBrowser
  ? {
      headerLeft: ({ canGoBack, ...props }) =>
        canGoBack ? <HeaderBackButton {...props} accessibilityLabel={strings.common.back} /> : null,
      ...titleBesideButtons,
    }
  : {};

export const everyPage: HeaderOptions = {
  ...headerGround,
  ...browserHeader,
  statusBarStyle,
  // iOS 26 would go back by a swipe from anywhere on a page, also on charts and sliders.
  fullScreenGestureEnabled: false,
};

/** The header of every stack; screens override single entries. */
export const DefaultNavOpts = ({ route }: ScreenProps): HeaderOptions => ({
  ...everyPage,
  headerTitleAlign: 'left',
  headerTitle: titleOf(route),
  headerTintColor: themeProvider.colors.navigation.content,
  headerTitleStyle: { fontWeight: 'bold', fontSize: scale(14) },
  headerBackButtonDisplayMode: 'minimal',
});

export const DefaultNavOptsWithMenu = ({ navigation, route }: ScreenProps): HeaderOptions => ({
  ...DefaultNavOpts({ navigation, route }),
  headerLeft: () => (
    <NavIconButton
      source={Icons.hamburger}
      accessibilityLabel={strings.common.menu}
      onPress={() => navigation.dispatch(DrawerActions.toggleDrawer())}
    />
  ),
});

/** The plain text is read out for the back button of the next screen. */
export const withTitle = (title: string): HeaderOptions => ({
  title,
  headerTitle: () => <NavTitle title={title} />,
});

export const modalNavOptsWithCancel = (props: ScreenProps, title: string): HeaderOptions => ({
  ...DefaultNavOpts(props),
  ...withTitle(title),
  headerLeft: () => <CancelNavButton />,
});

export const modalNavOptsWithClose = (props: ScreenProps, title: string): HeaderOptions => ({
  ...DefaultNavOpts(props),
  ...withTitle(title),
  headerLeft: () => <CloseNavButton />,
});
