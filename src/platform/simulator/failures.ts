/*
 * Lists the failures that simulated calls and connection attempts can end with. They travel as
 * plain values, returned by the checks that find them, until `toError` turns one into an error to
 * throw.
 */
import type { ColorimeterEvents } from '../nativeModules/Colorimeter.types';

export interface Failure {
  /** Digits, as text. */
  code: string;
  message: string;
  data?: ColorimeterEvents['didError']['data'];
}

const failure = (code: string, message: string): Failure => ({ code, message });

/**
 * Where the platforms differ, the entry is keyed by `os`: `noNetwork[phone.os]` has code 9014 on
 * android and -1009 on ios.
 */
export const failures = {
  notConnected: failure('9900', 'No instrument is connected'),
  notCalibrated: failure('9008', 'The instrument must be calibrated first'),
  calibrationFailed: failure('9009', 'The readings are no calibration'),
  greenTileFailed: failure('9021', 'The green tile is out of tolerance'),
  blueTileFailed: failure('9022', 'The blue tile is out of tolerance'),
  batteryIsDead: {
    android: failure('9016', 'The scan failed'),
    ios: failure('9017', 'The battery is empty'),
  },
  bluetoothOff: failure('9005', 'Bluetooth is off'),
  bluetoothRefused: failure('8001', 'Bluetooth was not switched on'),
  bluetoothMissing: failure('8998', 'The phone has no Bluetooth'),
  connectionTimeout: failure('9015', 'The instrument did not answer'),
  noNetwork: {
    android: failure('9014', 'The alignment data could not be fetched'),
    ios: failure('-1009', 'The alignment data could not be fetched'),
  },
};

/**
 * The code sits on the error itself, where callers read it. The key `data` is absent, not
 * undefined, when the failure has none.
 */
export const toError = ({ message, code, data }: Failure): Error =>
  Object.assign(new Error(message), { code, ...(data && { data }) });
