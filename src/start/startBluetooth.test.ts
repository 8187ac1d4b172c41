/*
 * Checks that the saved instrument is known even when the phone refuses Bluetooth, because its
 * loading doesn't wait for the system services.
 */
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { phoneState } from '@/platform/bench/phoneState';
import { keyValue } from '@/platform/keyValue';
import { startBluetooth } from './startBluetooth';

it('knows the paired instrument though Bluetooth is off', async () => {
  phoneState.set({ bluetooth: 'refused' });
  await keyValue.set('saved_device', '{"peripheral_id":"p1"}');
  await startBluetooth();
  expect(ConnectionManager.savedDevice?.peripheral_id).toBe('p1');
});
