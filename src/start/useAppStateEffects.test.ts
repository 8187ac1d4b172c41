import { renderHook } from '@testing-library/react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { joinInstrument } from '@/instrument/testing/joinInstrument';
import { phoneState } from '@/platform/bench/phoneState';
import { keyValue } from '@/platform/keyValue';
import { startBluetooth } from './startBluetooth';
import { useAppStateEffects } from './useAppStateEffects';

joinApp();
joinInstrument();

it.each([
  ['a signed-in user', { token: 'token' }, 1],
  ['nobody', undefined, 0],
])(
  'after a stay elsewhere refreshes the profile of %s and shortens the scan cooldown',
  async (_, session, times) => {
    jest.useFakeTimers();
    const fetchProfile = jest.spyOn(cas, 'fetchProfile').mockReset().mockRejectedValue(new Error('offline'));
    const active_subscription = { id: 1, package_id: 2131, package_name: 'Paints' };
    Object.assign(CurrentUser, { session, active_subscription });
    await renderHook(useAppStateEffects);
    storeActions.setDeviceScanningCooldown(10);

    phoneState.set({ appState: 'background' });
    jest.setSystemTime(Date.now() + 4000);
    expect(fetchProfile).not.toHaveBeenCalled();
    phoneState.set({ appState: 'active' });

    expect(fetchProfile).toHaveBeenCalledTimes(times);
    expect(store.getState().device.deviceScanCooldown).toBe(6);
  },
);

it('finds the instrument of a user who was elsewhere while the app started', async () => {
  jest.useFakeTimers();
  await keyValue.set('saved_device', '{"peripheral_id":"peripheral-sim-16.2"}');
  await renderHook(useAppStateEffects);
  phoneState.set({ appState: 'background' });
  phoneState.set({ appState: 'active' });
  await jest.advanceTimersByTimeAsync(20_000);

  void startBluetooth();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(store.getState().device.connectionState.currentState).toBe('DEVICE_READY');
});

it('lets the instrument sleep while the app is away, and looks for a lost one afterwards', async () => {
  jest.useFakeTimers();
  const keepAwake = jest.fn();
  const search = jest.spyOn(ConnectionManager, 'lowPowerDiscoveryAndConnect').mockReturnValue();
  ConnectionManager.listener = AppConnectionManager;
  ConnectionManager.connectedDevice = { updateKeepAliveTimeout: keepAwake } as never;
  await keyValue.set('saved_device', '{"peripheral_id":"p1"}');
  await renderHook(useAppStateEffects);

  phoneState.set({ appState: 'background' });
  expect(ConnectionManager.shouldPreventAutoReconnect).toBe(true);
  phoneState.set({ appState: 'active' });
  expect(ConnectionManager.shouldPreventAutoReconnect).toBe(false);
  expect(keepAwake.mock.calls).toEqual([[0], [5]]);

  phoneState.set({ appState: 'background' });
  ConnectionManager.connectedDevice = null;
  phoneState.set({ appState: 'active' });
  await jest.advanceTimersByTimeAsync(0);
  expect(search.mock.calls).toEqual([['p1']]);
});
