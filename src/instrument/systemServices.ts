import { Alerts } from '@/app/alerts/Alerts';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';
import { host } from '@/platform/host';
import { location } from '@/platform/location';
import { nativeModules, needsBluetoothPermissions } from '@/platform/nativeModules';
import { permissions } from '@/platform/permissions';
import { bluetoothPermissions } from './bluetooth/bluetoothPermissions';
import { isIOSBluetoothReady } from './bluetooth/isIOSBluetoothReady';
import { troubleshootBluetoothIOS } from './bluetooth/troubleshootBluetoothIOS';
import { ConnectionManager } from './ConnectionManager';
import { ErrorCodes } from './ErrorCodes';
import { errorCodeOf } from './errorCodeOf';

/** Bluetooth was not switched on, which another try may mend. */
const notSwitchedOn = '8001';
const mostRetries = 2;

let retries = 0;

/** Permissions that the app can do without: whoever refuses one isn't asked again until the next start. */
const askedOnce = new Set<string>();

const apiLevel = () => Number(host.osVersion);

async function switchBluetoothOn(): Promise<boolean> {
  try {
    await ConnectionManager.enableBluetooth();
  } catch (error) {
    const code = errorCodeOf(error);
    if (code === ErrorCodes.BluetoothAdapterMissing) {
      dialogs.alert('Your android device does not have bluetooth compatibility');
    }
    if (code !== notSwitchedOn) return false;
    if (retries < mostRetries) {
      retries++;
      return systemServices.inspectSystemServices();
    }
    retries = 0;
    return false;
  }
  retries = 0;
  return true;
}

/** Settles when the user has answered. */
const askForLocation = () =>
  new Promise<boolean>((resolve, reject) => {
    const switchOn = async () => (await nativeModules.Colorimeter.requestLocationON?.()) ?? false;
    dialogs.alert(
      'Location Services Required',
      strings.color_sensor.location_services_rationale_message,
      [
        { text: 'Goto System Settings', onPress: () => void switchOn().then(resolve, reject) },
        { text: strings.buttons.cancel, onPress: () => resolve(false) },
      ],
      { cancelable: false },
    );
  });

/** What the phone must offer before the app can look for an instrument, asked for in this order. */
export const systemServices = {
  /** `explains`: tells who wants to connect of a refusal that the phone takes as final. */
  async requestBluetoothPermissions({ explains = false } = {}): Promise<boolean> {
    if (host.os === 'ios' || !needsBluetoothPermissions()) return true;
    for (const { name, rationale, isOptional } of bluetoothPermissions(apiLevel())) {
      if (askedOnce.has(name)) continue;
      if (isOptional) askedOnce.add(name);
      const answer = await permissions.request(name, rationale);
      if (isOptional || (await permissions.isGranted(name))) continue;
      if (explains && answer === 'never_ask_again') Alerts.IOSBluetoothNotAuthorized.show(rationale);
      return false;
    }
    return true;
  },

  /** Whether Bluetooth can be used. */
  async inspectSystemServices(): Promise<boolean> {
    if (host.os === 'ios') {
      const isReady = await isIOSBluetoothReady();
      if (!isReady) troubleshootBluetoothIOS().catch(() => {});
      return isReady;
    }
    return (await systemServices.requestBluetoothPermissions()) && switchBluetoothOn();
  },

  /** Earlier Android versions find no instrument without them. */
  async ensureLocationServices(): Promise<boolean> {
    if (host.os === 'ios' || apiLevel() >= 31) return true;
    const { gps, network } = await location.providers();
    return gps || network || askForLocation();
  },
};
