import { readJSON } from '@/app/settings/storedTexts';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { systemServices } from '@/instrument/systemServices';
import { toNumber } from '@/platform/json';

const defaultKeepAliveMinutes = 5;

/** Starts the instrument layer, which looks for the saved instrument as soon as the phone lets it. */
export async function startBluetooth(): Promise<void> {
  if (ConnectionManager.hasConnection()) return;
  const minutes = await readJSON('keep_alive_time').catch(() => undefined);
  ConnectionManager.setKeepAliveTime(toNumber(minutes) ?? defaultKeepAliveMinutes);
  ConnectionManager.listener = AppConnectionManager;
  if (!(await systemServices.inspectSystemServices())) return;
  await ConnectionManager.init();
  const { savedDevice, isConnected } = ConnectionManager;
  if (savedDevice && !isConnected) ConnectionManager.lowPowerDiscoveryAndConnect(savedDevice.peripheral_id);
}
