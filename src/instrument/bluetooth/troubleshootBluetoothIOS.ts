/*
 * Shows one alert on ios, chosen by the Bluetooth state that the native module reports, and does
 * nothing on other platforms.
 */
import { Alerts } from '@/app/alerts/Alerts';
import { host } from '@/platform/host';
import { nativeModules } from '@/platform/nativeModules';
import { BluetoothState } from './BluetoothState';

/** Tells the user what keeps the phone from reaching an instrument. */
export async function troubleshootBluetoothIOS(): Promise<void> {
  if (host.os !== 'ios') return;
  const answer = await nativeModules.Colorimeter.fetchBluetoothState?.();
  // Without an answer neither state matches, and the general connection alert is shown.
  if (answer?.state === BluetoothState.Unauthorized) Alerts.IOSBluetoothNotAuthorized.show();
  else if (answer?.state === BluetoothState.PoweredOff) Alerts.IOSBluetoothPoweredOff.show();
  else Alerts.BluetoothConnectionError.show();
}
