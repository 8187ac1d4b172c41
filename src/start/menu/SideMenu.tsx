/*
 * Draws the content of the navigation drawer: the logo, the entries that fit the user and the
 * instrument, and below the scrolling part a row for the account. Whether the drawer is open is
 * read from its navigation state, and steers the focus, the back key and, in a browser, the
 * visibility. A press on an entry goes through one function that counts the visit, navigates and
 * closes the drawer. The colors follow the active subscription and are passed down to the rows and
 * icons.
 */
import {
  type DrawerContentComponentProps,
  DrawerContentScrollView,
  getDrawerStatusFromState,
} from '@react-navigation/drawer';
import { useRef } from 'react';
import { StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { useRootState } from '@/app/hooks/useRootState';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import type { RouteTarget } from '@/navigation/RouteParams';
import { openSignIn } from '@/navigation/signInOffer';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { useLayerFocus } from '@/platform/browser/useLayerFocus';
import { Icons } from '@/res/Images';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { BalancedText } from '@/ui/text/BalancedText';
import { MenuIcon } from './MenuIcon';
import { MenuItem } from './MenuItem';
import { getThemedBackgroundColor, getThemedContentColor } from './menuColors';
import type { MenuEntry } from './menuEntries';
import { SideMenuBannerLogo } from './SideMenuBannerLogo';
import { useBackClosesMenu } from './useBackClosesMenu';
import { useMenuEntries } from './useMenuEntries';

/** A browser's Tab key walks through what lies beside the screen too, unless it is hidden. */
const hideWhenClosed = (isOpen: boolean) =>
  runsInBrowser &&
  ({
    visibility: isOpen ? 'visible' : 'hidden',
    transitionProperty: 'visibility',
    transitionDuration: isOpen ? '0s' : '0.3s',
  } as ViewStyle);

export function SideMenu(props: DrawerContentComponentProps) {
  const { navigation, state } = props;
  const isOpen = getDrawerStatusFromState(state) === 'open';
  const insets = useSafeAreaInsets();
  const entries = useMenuEntries();
  const batteryLevel = useRootState(({ device }) => device.deviceBatteryLevel);
  const user = useCurrentUser();
  const color = getThemedContentColor(user.active_subscription);
  const backgroundColor = getThemedBackgroundColor(user.active_subscription);
  const menu = useRef<ViewInstance>(null);
  // The outer view has a tabIndex of -1, so in a browser code can focus it while the Tab key does
  // not stop at it.
  useLayerFocus(menu, isOpen);
  // The hook's effect depends on the function it gets, so a closeDrawer with a new identity makes
  // it listen anew.
  useBackClosesMenu(isOpen, navigation.closeDrawer);

  // Takes a menu entry or, for the account row, a bare route target. The latter has no
  // isUncounted, so its visit is counted as 'AccountDetail'.
  const open = (entry: Pick<MenuEntry, 'isUncounted'> & RouteTarget) => {
    if (!entry.isUncounted) SessionNavTracker.trackMenuScreen(entry.routeName);
    navigationService.navigate(entry);
    navigation.closeDrawer();
  };
  // Goes past the function above, so no menu visit is counted for signing in.
  const leaveAnonymousAccount = () => {
    navigation.closeDrawer();
    openSignIn();
  };

  // The account row stands outside the scroll view and stays in place however long the list is. It
  // therefore adds the bottom inset itself: an inset of 34 gives a padding of 50. A known user
  // without an email sees the title instead. Entry titles serve as keys, so two entries shown
  // together must not share one.
  return (
    <View
      ref={menu}
      role="navigation"
      tabIndex={-1}
      style={[styles.menu, { backgroundColor }, hideWhenClosed(isOpen)]}
    >
      <DrawerContentScrollView {...props} contentContainerStyle={[styles.column, { paddingTop: insets.top }]}>
        <SideMenuBannerLogo />
        {entries.map((entry) => (
          <MenuItem key={entry.title} title={entry.title} color={color} onPress={() => open(entry)}>
            <MenuIcon {...entry} color={color} batteryLevel={batteryLevel} />
          </MenuItem>
        ))}
      </DrawerContentScrollView>
      {!themeManager.isDaxmoor && (
        <View style={{ paddingBottom: insets.bottom + 16 }}>
          <MenuItem
            title={user.isAnonymous ? strings.page_titles.login : strings.page_titles.manage_account}
            titleComponent={
              !user.isAnonymous && user.email ? (
                <BalancedText
                  numberOfLines={2}
                  containerStyle={styles.account}
                  style={{ color, fontSize: themeProvider.textSizes.large }}
                >
                  {user.email}
                </BalancedText>
              ) : undefined
            }
            color={color}
            onPress={user.isAnonymous ? leaveAnonymousAccount : () => open({ routeName: 'AccountDetail' })}
          >
            <MenuIcon icon={Icons.manageAccount} color={color} />
          </MenuItem>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The whole menu needs no frame when it has the focus.
  menu: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
  column: { paddingStart: 0, paddingEnd: 0 },
  account: { alignSelf: 'center', flexShrink: 1 },
});
