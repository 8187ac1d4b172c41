import { readJSON } from '@/app/settings/storedTexts';
import { store } from '@/app/state/store';
import { appTracker } from '@/app/tracking/appTracker';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import type { Colorimeter } from '@/instrument/Colorimeter';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { systemServices } from '@/instrument/systemServices';
import { toNumber } from '@/lib/json';

const defaultKeepAliveMinutes = 5;

/** The end of the last session has let the app forget an instrument that is still connected. */
function welcomeHeldInstrument({ peripheral_id, serial, deviceModel }: Colorimeter): void {
  const report = (error: unknown) => appTracker.captureException(error);
  ConnectionManager.storeSavedDevice(peripheral_id, serial, deviceModel).catch(report);
  AppConnectionManager.reportHeldDevice().catch(report);
}

/** Starts the instrument layer, which looks for the saved instrument as soon as the phone lets it. */
export async function startBluetooth(): Promise<void> {
  if (ConnectionManager.connectedDevice) {
    if (!store.getState().device.connectedDeviceInfo)
      welcomeHeldInstrument(ConnectionManager.connectedDevice);
    return;
  }
  const minutes = await readJSON('keep_alive_time').catch(() => undefined);
  ConnectionManager.setKeepAliveTime(toNumber(minutes) ?? defaultKeepAliveMinutes);
  ConnectionManager.listener = AppConnectionManager;
  // First of all: who switches Bluetooth on later waits for the saved instrument too.
  await ConnectionManager.init();
  if (!(await systemServices.inspectSystemServices())) return;
  const { savedDevice, isConnected } = ConnectionManager;
  if (savedDevice && !isConnected) ConnectionManager.lowPowerDiscoveryAndConnect(savedDevice.peripheral_id);
}
