/*
 * Drives useAppStateEffects by switching phoneState between background and active, then checks the
 * profile refresh, the scan cooldown and the instrument connection. The hook has to be rendered
 * before the first switch, because it acts on changes and not on the state it finds.
 * ConnectionManager, CurrentUser, keyValue and the store are shared by the whole app, so the tests
 * set the parts they depend on themselves. Time is faked: searches and pauses move on only when a
 * test advances the clock.
 */
import { renderHook } from '@testing-library/react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { joinInstrument } from '@/instrument/testing/joinInstrument';
import { createBench } from '@/platform/bench/createBench';
import { phoneState } from '@/platform/bench/phoneState';
import { keyValue } from '@/platform/keyValue';
import { nativeModules } from '@/platform/nativeModules';
import { startBluetooth } from './startBluetooth';
import { useAppStateEffects } from './useAppStateEffects';

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

joinApp();
joinInstrument();

it.each([
  ['a signed-in user', { token: 'token' }, 1],
  ['nobody', undefined, 0],
])(
  'after a stay elsewhere refreshes the profile of %s and shortens the scan cooldown',
  async (_, session, times) => {
    jest.useFakeTimers();
    // A spy that is still in place from the row before would be handed back with its old calls, so
    // it is reset before the count matters. The rejection also takes the path where the hook
    // swallows a failed refresh.
    const fetchProfile = jest.spyOn(cas, 'fetchProfile').mockReset().mockRejectedValue(new Error('offline'));
    const active_subscription = { id: 1, package_id: 2131, package_name: 'Paints' };
    Object.assign(CurrentUser, { session, active_subscription });
    await renderHook(useAppStateEffects);
    storeActions.setDeviceScanningCooldown(10);

    phoneState.set({ appState: 'background' });
    // Moves the date without running timers. The hook notes the time on leaving, so the 4 seconds
    // must pass after that: a cooldown of 10 becomes 6.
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
  // As long as ConnectionManager has no listener, wakeInstrument returns before it reads the saved
  // device, so the return to the app starts no search in this time.
  await jest.advanceTimersByTimeAsync(20_000);

  // Not awaited, since the search needs the faked clock that the next line advances.
  void startBluetooth();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(store.getState().device.connectionState.currentState).toBe('DEVICE_READY');
});

it('lets the instrument sleep while the app is away, and looks for a lost one afterwards', async () => {
  jest.useFakeTimers();
  const keepAwake = jest.fn();
  const search = jest.spyOn(ConnectionManager, 'lowPowerDiscoveryAndConnect').mockReturnValue();
  // Without a listener wakeInstrument would give up before it looks for the lost instrument at the
  // end of this test.
  ConnectionManager.listener = AppConnectionManager;
  ConnectionManager.connectedDevice = { updateKeepAliveTimeout: keepAwake } as never;
  await keyValue.set('saved_device', '{"peripheral_id":"p1"}');
  await renderHook(useAppStateEffects);

  phoneState.set({ appState: 'background' });
  expect(ConnectionManager.shouldPreventAutoReconnect).toBe(true);
  phoneState.set({ appState: 'active' });
  expect(ConnectionManager.shouldPreventAutoReconnect).toBe(false);
  // 0 lets the instrument sleep on leaving, and the 5 on return comes from keepAliveMins.
  expect(keepAwake.mock.calls).toEqual([[0], [5]]);

  phoneState.set({ appState: 'background' });
  ConnectionManager.connectedDevice = null;
  phoneState.set({ appState: 'active' });
  // The search starts only after wakeInstrument has awaited the Bluetooth question and the saved
  // device, so pending promises must run first, though no time has to pass.
  await jest.advanceTimersByTimeAsync(0);
  expect(search.mock.calls).toEqual([['p1']]);
  search.mockRestore();
});

describe('on Android', () => {
  const bench = createBench();
  const peripheralId = 'peripheral-sim-16.2';

  beforeEach(async () => {
    jest.useFakeTimers();
    ConnectionManager.connectedDevice = null;
    ConnectionManager.listener = AppConnectionManager;
    await bench.set({ awake: false }, 'sim-16.2');
    await keyValue.set('saved_device', JSON.stringify({ peripheral_id: peripheralId }));
    await ConnectionManager.init();
    await renderHook(useAppStateEffects);
  });

  // In the first row restInstrument halts a search that is under way. In the second it has already
  // run when the search begins, so its halt can't be what keeps the instrument from being found.
  it.each([
    ['began before', () => ConnectionManager.lowPowerDiscoveryAndConnect(peripheralId), () => {}],
    ['would begin meanwhile', () => {}, () => ConnectionManager.lowPowerDiscoveryAndConnect(peripheralId)],
  ])('a search that %s finds no instrument until the app is back', async (_, before, meanwhile) => {
    before();
    await jest.advanceTimersByTimeAsync(1000);
    phoneState.set({ appState: 'background' });
    meanwhile();
    await bench.press('sim-16.2');
    await jest.advanceTimersByTimeAsync(20_000);
    expect((await bench.instruments()).filter(({ connected }) => connected)).toEqual([]);
    phoneState.set({ appState: 'active' });
    await jest.advanceTimersByTimeAsync(20_000);
    expect(ConnectionManager.connectedDevice?.peripheral_id).toBe(peripheralId);
    ConnectionManager.disconnect();
  });

  it('an instrument that was found already still connects, and may sleep until the app is back', async () => {
    const keepsAwake = async () => (await bench.instruments()).some(({ keepAlive }) => keepAlive);
    await bench.hold(5, 40);
    await bench.press('sim-16.2');
    ConnectionManager.lowPowerDiscoveryAndConnect(peripheralId);
    await jest.advanceTimersByTimeAsync(5000);
    phoneState.set({ appState: 'background' });
    // Released only after the app has left, so the connection is completed in the background.
    // restInstrument doesn't halt it, as isOnItsWay holds for an instrument that was found.
    await bench.release();
    await jest.advanceTimersByTimeAsync(5000);
    expect([ConnectionManager.isConnected, await keepsAwake()]).toEqual([true, false]);
    phoneState.set({ appState: 'active' });
    expect(await keepsAwake()).toBe(true);
    ConnectionManager.disconnect();
  });

  it.each([
    ['before', 10, 0],
    ['after', 0, 10],
  ])('a refusal of Bluetooth that comes %s the app is back is the last word', async (_, backMs, answerMs) => {
    // Acts out Android's question: it sends the app to the background while it is open and rejects
    // when refused. wakeInstrument awaits that same promise, so the rejection ends it before a new
    // search could ask again.
    const enableBluetooth = jest.fn(async () => {
      await pause(100);
      phoneState.set({ appState: 'background' });
      await pause(1000);
      // Counted from the call, the row "before" refuses at about 1100 ms and returns at 1110,
      // while "after" returns at 1100 and refuses at 1110.
      setTimeout(() => phoneState.set({ appState: 'active' }), backMs);
      await pause(answerMs);
      throw new Error('refused');
    });
    const colorimeter = { ...nativeModules.Colorimeter, enableBluetooth };
    jest.spyOn(nativeModules, 'Colorimeter', 'get').mockReturnValue(colorimeter);
    ConnectionManager.lowPowerDiscoveryAndConnect(peripheralId);
    await jest.advanceTimersByTimeAsync(20_000);
    expect(enableBluetooth).toHaveBeenCalledTimes(1);
  });
});
