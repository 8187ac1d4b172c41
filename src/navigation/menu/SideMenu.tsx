/*
 * Draws the content of the drawer: the banner logo and the entries scroll together, while the
 * account row stays fixed beneath them, except where isDaxmoor is set. The active package sets the
 * one text colour and the background that all rows share. Pressed entries go through open, as does
 * the account row of a signed-in user, so counting, navigating and closing happen in one order.
 */
import { type DrawerContentComponentProps, DrawerContentScrollView } from '@react-navigation/drawer';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CurrentUser } from '@/account/CurrentUser';
import { useRootState } from '@/app/hooks/useRootState';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { strings } from '@/i18n/strings';
import { Icons } from '@/res/Images';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { BalancedText } from '@/ui/BalancedText';
import { editionTypeface } from '@/ui/editionTypeface';
import { logoutAnonUser } from '../logoutUser';
import { MenuIcon } from './MenuIcon';
import { MenuItem } from './MenuItem';
import { getThemedBackgroundColor, getThemedContentColor } from './menuColors';
import { type MenuEntry, menuEntries } from './menuEntries';
import { SideMenuBannerLogo } from './SideMenuBannerLogo';

export function SideMenu(props: DrawerContentComponentProps) {
  const { navigation } = props;
  const insets = useSafeAreaInsets();
  // The whole device record is selected, so a change in it draws the menu again: menuEntries gets
  // it to build the list, and the icons get its battery level.
  const device = useRootState((state) => state.device);
  // The menu follows the account: the record in the store is replaced with every change of it.
  const user = useRootState(({ userInfo }) => userInfo.user && CurrentUser) ?? CurrentUser;
  const color = getThemedContentColor(user.active_subscription);
  const backgroundColor = getThemedBackgroundColor(user.active_subscription);

  // Takes an entry without its title, so the account row can pass a bare route. For { routeName:
  // 'AccountDetail' } isUncounted is undefined, so the visit is counted, and the page opens
  // without parameters.
  const open = ({ routeName, params, isUncounted }: Omit<MenuEntry, 'title'>) => {
    if (!isUncounted) SessionNavTracker.trackMenuScreen(routeName);
    navigation.navigate(routeName, params);
    navigation.closeDrawer();
  };
  const leaveAnonymousAccount = () => {
    navigation.closeDrawer();
    void logoutAnonUser();
  };

  // A signed-in user with an address sees it in place of the row's title, on two lines at most;
  // without one the manage_account title stays. The bottom inset is added to the 16 points of
  // padding, so an inset of 34 gives 50.
  return (
    <View role="navigation" style={[styles.menu, { backgroundColor }]}>
      <DrawerContentScrollView {...props} contentContainerStyle={styles.column}>
        <SideMenuBannerLogo />
        {menuEntries({ user, device }).map((entry) => (
          <MenuItem key={entry.title} title={entry.title} color={color} onPress={() => open(entry)}>
            <MenuIcon {...entry} color={color} batteryLevel={device.deviceBatteryLevel} />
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
                  style={[editionTypeface(), { color, fontSize: themeProvider.textSizes.large }]}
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

/**
 * flexShrink lets a long address wrap within its row instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  menu: { flex: 1 },
  column: { paddingStart: 0, paddingEnd: 0 },
  account: { alignSelf: 'center', flexShrink: 1 },
});
