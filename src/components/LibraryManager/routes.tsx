/*
 * Registers the pages of the library manager as one nested stack and declares the parameters their
 * routes take. The stack itself is entered with the options `none`, while the pages inside get
 * their headers through `close`. The products page and its header meet in the route parameter
 * `search`: the page writes a function there, and the magnifier calls it.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { DeviceBatteryLevel } from '@/navigation/DeviceBatteryLevel';
import { close, none } from '@/navigation/headers';
import {
  callParam,
  type HeaderOptions,
  nestedStack,
  type Routes,
  type ScreenProps,
} from '@/navigation/route';
import { Icons } from '@/res/Images';
import { NavIconButton } from '@/ui/header/NavIconButton';
import { libraryManagerPages } from './libraryManagerPages';

/**
 * Merges these routes into the parameter list of the whole app, against which route names and
 * parameters are type-checked. A route marked undefined takes no parameters.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    LibraryManager: StackOf<'Welcome' | 'ProductGroups' | 'CalibrationNotice' | 'ProductsPage'>;
    Welcome: undefined;
    ProductGroups: undefined;
    CalibrationNotice: undefined;
    /** The page writes it for its header: opens and closes the search field. */
    ProductsPage: { search?: () => void } | undefined;
  }
}

function SettingsButton() {
  const navigation = useNavigation();
  return (
    <NavIconButton
      source={Icons.settings}
      accessibilityLabel={strings.settings.settings}
      onPress={() => navigation.navigate('Settings')}
    />
  );
}

/**
 * Built from the screen's props, as the magnifier needs them to reach the function in the route's
 * parameters. That parameter is optional, so the header can be drawn before the page has written
 * it.
 */
const productsHeader = (props: ScreenProps): HeaderOptions => ({
  headerRight: () => (
    <View style={styles.row}>
      <NavIconButton
        source={Icons.magnifier}
        accessibilityLabel={strings.common.search_hint}
        onPress={() => callParam(props, 'search')}
      />
      <DeviceBatteryLevel />
      <SettingsButton />
    </View>
  ),
});

/**
 * A function, so that the text is looked up when it is called and not while this module loads.
 */
const title = () => strings.page_titles.library_manager;

/** Measures the products of cloud libraries. */
export const libraryManagerRoutes: Routes = {
  LibraryManager: {
    screen: nestedStack({
      Welcome: { screen: libraryManagerPages.Welcome, options: close(title) },
      ProductGroups: {
        screen: libraryManagerPages.ProductGroupsPage,
        options: close(title, { headerRight: () => <SettingsButton /> }),
      },
      Settings: { screen: libraryManagerPages.SettingsPage, options: close(title) },
      CalibrationNotice: { screen: libraryManagerPages.CalibrationNotice, options: close(title) },
      ProductsPage: { screen: libraryManagerPages.ProductsPage, options: close(title, productsHeader) },
    }),
    options: none,
  },
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
