/*
 * Builds the object of native calls on top of a radio. Calls that steer the radio or ask the phone
 * act at once and answer after `callMs`; those meant for the connected instrument go to
 * `radio.link`, which sets its own pace. The phone's `os` is read when the object is built and
 * decides which extra calls exist, so a caller must check for them.
 */
import type { Colorimeter } from '../nativeModules/Colorimeter.types';
import { enableBluetooth, toBluetoothState } from './bluetooth';
import type { Clock } from './Clock';
import { toError } from './failures';
import type { Phone } from './Phone.types';
import type { Radio } from './Radio';

const callMs = 50;

/** The simulated instrument module, with the calls that it has on this platform. */
export function colorimeterCalls(radio: Radio, phone: Phone, clock: Clock): Colorimeter {
  /** Acts at once and answers a little later. */
  const call = async <Answer>(act: () => Answer): Promise<Answer> => {
    // Acting before the wait keeps calls in the order in which they were made. If `act` throws,
    // the promise rejects without the delay.
    const answer = act();
    await clock.wait(callMs);
    return answer;
  };

  const common: Colorimeter = {
    addListener: (name, listener) => radio.addListener(name, listener),
    discoverPeripherals: ({ devices, low_power_scan: expected, attempt_token }) =>
      call(() => {
        // No event on ios tells of its attempt.
        const token = phone.os === 'ios' ? undefined : attempt_token;
        // An expected instrument takes precedence, and `devices` is then ignored.
        if (expected) radio.connectWhenAwake(expected.peripheral_id, token);
        else radio.search(devices, token);
      }),
    stopDiscovery: () => call(() => radio.stopSearch()),
    haltConnect: () => call(() => radio.halt()),
    connectTo: (peripheralId) => call(() => radio.connect(peripheralId)),
    disconnect: () => call(() => radio.disconnect()),
    setKeepAlive: (on) => call(() => radio.setKeepAlive(on)),
    // The link is looked up anew for each call, and inside an async function, so a throw there
    // becomes a rejection.
    getDeviceInfo: async () => radio.link.getDeviceInfo(),
    requestColorScan: async (options) => radio.link.requestColorScan(options?.measurement_mode),
    requestCalibrationScan: async () => radio.link.requestCalibrationScan(),
    setCalibration: async (readings) => radio.link.setCalibration(readings),
    computeVerificationScans: async (readings) => radio.link.computeVerificationScans(readings),
    checkIsCalibrated: async () => radio.link.checkIsCalibrated(),
  };
  if (phone.os === 'ios') {
    return {
      ...common,
      bgConnectTo: (peripheralId) => call(() => radio.connectWhenAwake(peripheralId)),
      fetchBluetoothState: () => call(() => ({ state: toBluetoothState(phone) })),
    };
  }
  return {
    ...common,
    connectToWithAttempt: (peripheralId, token) => call(() => radio.connect(peripheralId, token)),
    requestLocationON: () => call(() => phone.isLocationOn()),
    enableBluetooth: () =>
      call(() => {
        // The failure comes back as a value and must be thrown here to reject the call.
        const failure = enableBluetooth(phone);
        if (failure) throw toError(failure);
      }),
  };
}
