/*
 * Draws the bar above the comparison and quality control from the state of their tab navigator.
 * The focused route decides which pill is active, and pressing a pill navigates by route name. The
 * menu button depends on the page that is open deepest within the focused tab: its parameters
 * decide whether the button is there, and its route key finds the callback to run.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { DrawerActions, type NavigationState, type PartialState } from '@react-navigation/native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { strings } from '@/i18n/strings';
import { DeviceBatteryLevel } from '@/navigation/DeviceBatteryLevel';
import { MenuButton } from '@/navigation/MenuButton';
import { Icons } from '@/res/Images';
import { themeProvider } from '@/theme/themeManager';
import { menuCallbackStore } from '@/ui/actionMenu/menuCallbackStore';
import { NavIconButton } from '@/ui/header/NavIconButton';
import { PillBar } from '@/ui/PillBar';

interface OpenRoute {
  key?: string;
  params?: object;
  state?: NavigationState | PartialState<NavigationState>;
}

/** The page that is seen: the routes of tabs are stacks. */
function leafOf(route: OpenRoute): OpenRoute {
  // A route has no state of its own until a navigator within it has reported one, and a partial
  // state can lack the index, in which case its first route is taken. Without an inner route, the
  // route itself is the leaf.
  const inner = route.state?.routes[route.state.index ?? 0];
  return inner ? leafOf(inner) : route;
}

/** Stands in the place of a header above the comparison and the quality-control jobs. */
export function CompareQCTabBar({ state, navigation }: BottomTabBarProps) {
  const { isAnonymous } = useCurrentUser();
  const { page_titles } = strings;
  const tintColor = themeProvider.colors.primary.content;
  const focused = state.routes[state.index];
  const { key = '', params = {} } = leafOf(focused);
  // Only the presence of the parameter counts, not its value. The callback is looked up when the
  // button is pressed, and if none is stored under the key, nothing happens.
  const hasMenu = focused.name === 'Compare' && !isAnonymous && 'handleShowMenu' in params;
  return (
    <PillBar
      routes={state.routes.map(({ name }) => ({
        key: name,
        title: name === 'QualityControl' ? page_titles.quality_control : page_titles.compare,
      }))}
      activeRoute={focused.name}
      onRouteChange={(route) => navigation.navigate(route.key)}
      leading={
        <NavIconButton
          source={Icons.hamburger}
          tintColor={tintColor}
          accessibilityLabel={strings.common.menu}
          onPress={() => navigation.dispatch(DrawerActions.toggleDrawer())}
        />
      }
      trailing={
        <>
          <DeviceBatteryLevel />
          {hasMenu && <MenuButton tintColor={tintColor} onPress={() => menuCallbackStore.get(key)?.()} />}
        </>
      }
      trailingFloatRight
    />
  );
}
