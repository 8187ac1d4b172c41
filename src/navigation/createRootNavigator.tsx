/*
 * Builds the outermost navigation: a drawer whose single screen `Home` is a native stack of the
 * start screen, the sign-in, the main tabs and the modal screens. The start screen is passed in
 * and handed through to the stack. `showMainTab` finds its way by the names 'Home', 'Main' and
 * 'LoginStack', so a new name here needs a change there.
 */
import { createDrawerNavigator } from '@react-navigation/drawer';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { LoginStack } from '@/components/account/LoginStack';
import { themeProvider } from '@/theme/themeManager';
import { headerGround } from './headerOptions';
import { SideMenu } from './menu/SideMenu';
import { none } from './routes/headers';
import { rootModalScreens } from './routes/rootModalScreens';
import type { Routes } from './routes/route';
import { MainTabNav } from './tabs/MainTabNav';

/**
 * Read once, when the module loads; both navigators take their colours from it.
 */
const { primary } = themeProvider.colors;

/**
 * The drawer allows its swipe only while this stack has 'Main' in front. Before the stack has a
 * state no name is known, so the swipe starts switched off.
 */
function createHomeStack(AuthCheckScreen: ComponentType) {
  // The spread stands last, so a modal screen with one of the names above would replace that
  // entry.
  const screens: Routes = {
    AuthCheckScreen: { screen: AuthCheckScreen, options: none },
    LoginStack: { screen: LoginStack, options: none },
    Main: { screen: MainTabNav, options: none },
    ...rootModalScreens,
  };
  // These are defaults, and a screen's own options win over them. A screen that sets no
  // `presentation` therefore opens as a modal.
  return createNativeStackNavigator({
    initialRouteName: 'AuthCheckScreen',
    screenOptions: {
      ...headerGround,
      headerTintColor: primary.content,
      headerTitleStyle: { fontWeight: 'bold' },
      headerBackButtonDisplayMode: 'minimal',
      presentation: 'modal',
      contentStyle: { backgroundColor: primary.background },
    },
    screens: screens as Record<string, never>,
  });
}

/** The side menu around the stack of all screens. Its first screen belongs to the start of the app. */
export const createRootNavigator = (AuthCheckScreen: ComponentType) =>
  createDrawerNavigator({
    // The drawer calls this as a plain function; making an element of `SideMenu` lets it use hooks
    // of its own.
    drawerContent: (props) => <SideMenu {...props} />,
    screenOptions: {
      headerShown: false,
      drawerType: 'front',
      drawerStyle: { width: '75%' },
      sceneStyle: { backgroundColor: primary.background },
    },
    screens: {
      Home: {
        screen: createHomeStack(AuthCheckScreen),
        // A swipe must not bring the menu before signing in or over a page that covers the tabs.
        options: ({ route }) => ({ swipeEnabled: getFocusedRouteNameFromRoute(route) === 'Main' }),
      },
    },
  });
