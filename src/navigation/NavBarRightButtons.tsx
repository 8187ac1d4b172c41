import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { menuCallbackStore } from '@/ui/actionMenu/menuCallbackStore';
import { DeviceBatteryLevel } from './DeviceBatteryLevel';
import { MenuButton } from './MenuButton';
import { SearchNavBarIcon } from './SearchNavBarIcon';
import { useNavigationParam } from './useNavigationParam';

interface NavBarRightButtonsProps {
  /** Offers the text search. */
  matchPageActions?: boolean;
  /** Offers the screen's action menu, once the screen has joined it to its header. */
  menu?: boolean;
  tintColor?: string;
  hideBattery?: boolean;
}

const useMenuCallback = () => {
  const hasMenu = useNavigationParam('handleShowMenu') !== undefined;
  const { key } = useRoute();
  return hasMenu ? () => menuCallbackStore.get(key)?.() : undefined;
};

/** The standard right side of a header: battery of the ready instrument, text search, menu of the screen. */
export function NavBarRightButtons(props: NavBarRightButtonsProps) {
  const { matchPageActions = false, menu = false, tintColor, hideBattery = false } = props;
  const navigation = useNavigation();
  const isReady = useConnectionState().currentState === ConnectionState.DEVICE_READY;
  const offersMenu = useNavigationParam<boolean>('forceShowMenu') ?? menu;
  const isSearchHidden = Boolean(useNavigationParam('hideSearchIcon'));
  const toggleMenu = useMenuCallback();

  const showsBattery = isReady && !hideBattery;
  const showsSearch = matchPageActions && !isSearchHidden;
  const showsMenu = offersMenu && toggleMenu !== undefined;
  const isEmpty = !showsBattery && !showsSearch && !showsMenu;

  // An empty button would still take room on ios. Who wants the buttons back sets them again.
  useLayoutEffect(() => {
    if (isEmpty && !menu) navigation.setOptions({ headerRight: undefined });
  }, [isEmpty, menu, navigation]);

  if (isEmpty) return null;
  return (
    <View style={styles.row}>
      {showsBattery && <DeviceBatteryLevel />}
      {showsSearch && <SearchNavBarIcon />}
      {showsMenu && <MenuButton tintColor={tintColor} onPress={toggleMenu} />}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
