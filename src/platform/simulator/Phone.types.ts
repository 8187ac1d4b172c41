import type { Failure } from './failures';

/** What the simulated instrument module needs of the phone. */
export interface Phone {
  readonly os: 'android' | 'ios';
  /** "off" is switched on when the app asks for it. On iOS also a native state number. */
  bluetooth(): 'on' | 'off' | 'refused' | 'missing' | number;
  switchBluetoothOn(): void;
  isLocationOn(): boolean;
  isOnline(): boolean;
  /** A failure that the bench ordered for the next search or connection. */
  takeFault(name: 'search' | 'connect'): Failure | undefined;
}
