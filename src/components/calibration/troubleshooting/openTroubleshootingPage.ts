/*
 * Opens a help page from either navigator and hands the target device on to it.
 */
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';

/** The pages that follow belong to the connect flow, or lie above everything. */
export function openTroubleshootingPage(
  navigation: NavigationProp<ParamListBase>,
  page: 'ConnectivityAndPermissionsCheck' | 'BatteryChargingHelp',
  targetDevice?: DeviceTypeId,
): void {
  const params = { targetDevice };
  // A navigator without this route is taken for the help pages, from where the page is reached as
  // a screen nested in 'Connect'.
  const isInHelpPages = !navigation.getState().routeNames.includes('ConnectivityAndPermissionsCheck');
  if (page === 'ConnectivityAndPermissionsCheck' && isInHelpPages)
    navigation.navigate('Connect', { screen: page, params });
  else navigation.navigate(page, params);
}
