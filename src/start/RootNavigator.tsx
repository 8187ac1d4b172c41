/*
 * Nests a native stack with the root routes in a drawer whose single screen is that stack. The
 * stack opens on `AuthCheckScreen`, so a start passes through the agreements and the preparation
 * there. The drawer can be swiped open while `Main` is the focused route of the stack; as long as
 * the stack has no state the focused name is undefined and the swipe stays off.
 */
import { createDrawerNavigator } from '@react-navigation/drawer';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { strings } from '@/i18n/strings';
import { everyPage } from '@/navigation/headerOptions';
import { pageLayout } from '@/navigation/PageBoundary';
import { themeProvider } from '@/theme/themeManager';
import { PageBesideMenu } from './menu/PageBesideMenu';
import { SideMenu } from './menu/SideMenu';
import { rootRoutes } from './rootRoutes';

const { primary } = themeProvider.colors;

/**
 * The shared options come first in the spread, so those listed after it win where both set the
 * same one.
 */
const HomeStack = createNativeStackNavigator({
  initialRouteName: 'AuthCheckScreen',
  screenLayout: pageLayout,
  screenOptions: {
    ...everyPage,
    headerTintColor: primary.content,
    headerTitleStyle: { fontWeight: 'bold' },
    headerBackButtonDisplayMode: 'minimal',
    presentation: 'modal',
    contentStyle: { backgroundColor: primary.background },
  },
  screens: rootRoutes,
});

/** The side menu around the stack of all screens. */
export const RootNavigator = createDrawerNavigator({
  drawerContent: (props) => <SideMenu {...props} />,
  screenLayout: ({ children }) => <PageBesideMenu>{children}</PageBesideMenu>,
  // A function, so that the label is read when the navigator renders and not on import, when
  // translations may not be loaded yet.
  screenOptions: () => ({
    headerShown: false,
    drawerType: 'front',
    drawerStyle: { width: '75%' },
    sceneStyle: { backgroundColor: primary.background },
    overlayAccessibilityLabel: strings.buttons.close,
  }),
  screens: {
    Home: {
      screen: HomeStack,
      // A swipe must not bring the menu before signing in or over a page that covers the tabs.
      options: ({ route }) => ({ swipeEnabled: getFocusedRouteNameFromRoute(route) === 'Main' }),
    },
  },
});
