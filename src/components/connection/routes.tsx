/*
 * Registers the connect pages and their help pages as one nested stack under Connect, and adds
 * their parameters to the route types of the app. The three connect pages share a header button
 * that ends the attempt before it goes back, while the help pages have headers of their own kind.
 * Leaving by that button has a fixed order: give up, stop the search, halt the connect, go back.
 */
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { instrumentHelpScreens } from '@/components/calibration/troubleshooting/instrumentHelpScreens';
import { ConnectivityAndPermissionsCheck } from '@/components/calibration/troubleshooting/phoneChecks/ConnectivityAndPermissionsCheck';
import { DeviceResetScreen } from '@/components/calibration/troubleshooting/reset/DeviceResetScreen';
import { strings } from '@/i18n/strings';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { close, closeWhenFirst, none } from '@/navigation/headers';
import { nestedStack, type OptionsOf, type Routes, type ScreenProps } from '@/navigation/route';
import type { Peripheral } from '@/platform/nativeModules/Colorimeter.types';
import { CancelNavButton } from '@/ui/header/CancelNavButton';
import { ConnectionScreenRouter } from './ConnectionScreenRouter';
import { GetConnectedScreen } from './discovery/GetConnectedScreen';
import { EstablishConnection } from './EstablishConnection';

/** The page writes it for its header. */
interface ConnectPageParams {
  title?: string;
}

/**
 * Merges into the interface of the navigation module, so the parameters are checked wherever that
 * type is used. A route whose type includes undefined can be opened without parameters.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Connect: { peripheral?: Peripheral } | undefined;
    ConnectionScreenRouter: ConnectPageParams | undefined;
    GetConnectedScreen: ConnectPageParams | undefined;
    EstablishConnection: ConnectPageParams | undefined;
    ConnectivityAndPermissionsCheck: { targetDevice?: DeviceTypeId } | undefined;
    DeviceReset: { targetDevice?: DeviceTypeId } | undefined;
  }
}

const { DeviceConnectionHelpScreen } = instrumentHelpScreens;

/**
 * A function and not a fixed object, since the button has to act on the navigation of the page
 * that shows it.
 */
const withCancel: OptionsOf = ({ navigation }) => ({
  headerLeft: () => <CancelNavButton onPress={() => void cancel(navigation)} />,
});

async function cancel(navigation: ScreenProps['navigation']): Promise<void> {
  // A press that arrives after the page has lost focus does nothing, so it can't end an attempt
  // from behind another page.
  if (!navigation.isFocused()) return;
  // Awaited, so the search and the connect are stopped only after this has finished.
  await AppConnectionManager.giveUp();
  ConnectionManager.stopDiscovery();
  ConnectionManager.haltConnect();
  goBackIfInFront(navigation);
}

/** Connecting an instrument. */
export const connectionRoutes: Routes = {
  Connect: {
    screen: nestedStack({
      ConnectionScreenRouter: { screen: ConnectionScreenRouter, options: withCancel },
      GetConnectedScreen: { screen: GetConnectedScreen, options: withCancel },
      EstablishConnection: { screen: EstablishConnection, options: withCancel },
      ConnectionHelp: {
        screen: DeviceConnectionHelpScreen,
        options: close(() => strings.page_titles.connection_help),
      },
      // Help pages open it alone.
      ConnectivityAndPermissionsCheck: { screen: ConnectivityAndPermissionsCheck, options: closeWhenFirst },
      DeviceReset: { screen: DeviceResetScreen, options: close('Device Reset') },
    }),
    options: none,
  },
};
