/*
 * Checks the text of the scan button against the real store. Each row writes a connection state
 * and a cooldown into that store, renders the hook inside its provider and compares the result.
 */
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { ConnectionState } from '@/app/state/ConnectionState';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { initTranslations } from '@/i18n/translate';
import {
  type ScanButtonTextOptions,
  useButtonTextForConnectionState,
} from './useButtonTextForConnectionState';

const { AUTO_CALIBRATING, AWAITING_WHITEPOINT_CALIBRATION, DEVICE_READY, DISCONNECTED } = ConnectionState;

const StoreProvider = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

beforeAll(() => {
  // No timer runs by itself, so a timed countdown can't alter the cooldown between setting and
  // reading it.
  jest.useFakeTimers();
  joinApp();
  initTranslations();
});

// `AUTO_CALIBRATING` gives the connect text only because no last device is known; with one it
// would be the reconnecting text. The 4.6 s left are rounded to "5", and `disableCooldown` passes
// over them.
it.each<[string, ConnectionState, number, ScanButtonTextOptions | undefined]>([
  ['Connect Device', DISCONNECTED, 0, undefined],
  ['Connect', DISCONNECTED, 0, { mode: 'short' }],
  ['Connect Device', AUTO_CALIBRATING, 0, undefined],
  ['Calibrate', AWAITING_WHITEPOINT_CALIBRATION, 0, undefined],
  ['Scan Sample', AWAITING_WHITEPOINT_CALIBRATION, 0, { ignoreCalibration: true, mode: 'scan-sample' }],
  ['Scan Now', DEVICE_READY, 0, undefined],
  ['5', DEVICE_READY, 4.6, undefined],
  ['Add Scan', DEVICE_READY, 4.6, { disableCooldown: true, mode: 'qc-define-standard-avg-scan' }],
])(
  'says "%s" when the connection is %s and %s s are left, with %o',
  async (text, currentState, cooldown, options) => {
    // Both values are set for every row because the store is shared, and a cooldown left by one
    // row would hide the text of the next.
    const { connectionState } = store.getState().device;
    storeActions.setConnectionState({ ...connectionState, currentState });
    storeActions.setDeviceScanningCooldown(cooldown);
    const { result } = await renderHook(() => useButtonTextForConnectionState(options), {
      wrapper: StoreProvider,
    });
    expect(result.current).toBe(text);
  },
);
