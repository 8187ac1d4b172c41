/*
 * Tests scanning from the page's button and from the instrument's, with real hooks, store and
 * connection manager on a simulated bench. A hand-made navigation object decides whether the page
 * has focus, and the handlers write what happened into a shared list. The modules are loaded once,
 * so the connection carries over: the first test needs to run without an instrument, and the
 * calibration test uses the one connected before it.
 */
import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import type { ContextType, PropsWithChildren } from 'react';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { createBench } from '@/platform/bench/createBench';
import { AppConnectionManager } from './AppConnectionManager';
import { ConnectionManager } from './ConnectionManager';
import { joinInstrument } from './testing/joinInstrument';
import { pass, peripheral } from './testing/startInstrumentLayer';
import { useDeviceButtonScanning } from './useDeviceButtonScanning';
import { useScanning } from './useScanning';

const bench = createBench();
const routes: string[] = [];
const events: string[] = [];
const handlers = {
  onScanStarted: () => void events.push('started'),
  onScan: () => void events.push('reading'),
};

/** The page's place in the app. */
const place = { isFocused: true, onFocus: () => {} };
/**
 * Offers just the two members used here, hence the cast. Focus is read from the place at the time
 * of the call, so a test moves the page by changing that object.
 */
const navigation = {
  isFocused: () => place.isFocused,
  addListener(_: 'focus', onFocus: () => void) {
    place.onFocus = onFocus;
    return () => {};
  },
} as unknown as ContextType<typeof NavigationContext>;
const wrapper = ({ children }: PropsWithChildren) => (
  <NavigationContext value={navigation}>{children}</NavigationContext>
);

const connect = () => void ConnectionManager.connect(peripheral('16.2', 'color_zephor_3'));
const countScans = async () =>
  (await bench.log()).filter(({ kind, name }) => kind === 'call' && name === 'requestColorScan').length;

beforeEach(async () => {
  jest.useFakeTimers();
  joinApp({ navigate: ({ routeName }) => void routes.push(routeName) });
  joinInstrument();
  ConnectionManager.listener = AppConnectionManager;
  // Emptied in place, because the handlers and the navigate callback hold on to these same arrays.
  routes.length = 0;
  events.length = 0;
  place.isFocused = true;
  await bench.clearLog();
});

describe('the scan button on a page', () => {
  const start = async () => {
    const { result } = await renderHook(() => useScanning(handlers), { wrapper });
    // Reads the result at the time of the press, so the handler of the latest render is called.
    return () => void result.current.handleStartScan();
  };

  it('connects first', async () => {
    (await start())();
    await pass(1000);
    expect(routes).toEqual(['Connect']);
    expect(events).toEqual([]);
  });

  it('waits for the calibration of a new instrument, and scans once for two presses', async () => {
    const press = await start();
    connect();
    // Steps in small amounts of time to stop while calibration is still going on, so that the
    // presses below have something to wait for.
    while (store.getState().device.connectionState.currentState !== 'AUTO_CALIBRATING') await pass(100);
    press();
    // Dropped, because the first press has already marked the hook as busy before its first wait.
    press();
    await pass(10_000);
    expect(events).toEqual(['started', 'reading']);
    expect(await countScans()).toBe(1);
  });

  it('calibrates an instrument that wants it, and scans at the next press', async () => {
    const press = await start();
    // A cooldown above 0 would make the hook drop the press, and the scan in the test before may
    // have left one.
    storeActions.setDeviceScanningCooldown(0);
    await bench.set({ calibrated: false });
    press();
    await pass(10_000);
    // The first press is spent on the calibration: no scan follows it by itself.
    expect(events).toEqual([]);
    press();
    await pass(5000);
    expect(events).toEqual(['started', 'reading']);
  });
});

it('gives a press of the instrument to the page that the user is on, and drops older ones', async () => {
  storeActions.setDeviceScanningCooldown(0);
  // Pressed before the page exists, so the page must not take it when it appears.
  AppConnectionManager.onButtonPress();
  await renderHook(() => useDeviceButtonScanning(handlers), { wrapper });
  await pass(1000);
  expect(events).toEqual([]);

  place.isFocused = false;
  AppConnectionManager.onButtonPress();
  // Five seconds away make this press too old to count on return, while the one below, a second
  // old, still starts a scan.
  await pass(5000);
  place.isFocused = true;
  // The fake navigation sends no events of its own, so the return to the page has to be announced
  // by hand.
  place.onFocus();
  await pass(1000);
  expect(events).toEqual([]);

  place.isFocused = false;
  AppConnectionManager.onButtonPress();
  await pass(1000);
  expect(events).toEqual([]);

  place.isFocused = true;
  place.onFocus();
  await pass(5000);
  expect(events).toEqual(['started', 'reading']);
});
