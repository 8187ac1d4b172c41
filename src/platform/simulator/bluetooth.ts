/*
 * Translates the phone's Bluetooth state into the numbers of iOS, and answers a request to switch
 * it on with a failure or nothing.
 */
import { type Failure, failures } from './failures';
import type { Phone } from './Phone.types';

/** States of iOS. 0 is unknown, 1 resetting, 3 unauthorised. */
const states = { missing: 2, refused: 4, off: 4, on: 5 };

export function toBluetoothState({ bluetooth }: Phone): number {
  const state = bluetooth();
  // A number passes through unchanged; `refused` and `off` both become 4.
  return typeof state === 'number' ? state : states[state];
}

export const isBluetoothOn = (phone: Phone): boolean => toBluetoothState(phone) === states.on;

/** Android asks the user, who may refuse. */
export function enableBluetooth(phone: Phone): Failure | undefined {
  const state = phone.bluetooth();
  if (state === 'missing') return failures.bluetoothMissing;
  if (state === 'refused') return failures.bluetoothRefused;
  if (!isBluetoothOn(phone)) phone.switchBluetoothOn();
  return undefined;
}
