import type { PhoneState } from '../bench/phoneState';
import type { Failure } from './failures';

/** What the simulated instrument module needs of the phone. */
export interface Phone {
  readonly os: 'android' | 'ios';
  bluetooth(): PhoneState['bluetooth'];
  switchBluetoothOn(): void;
  isLocationOn(): boolean;
  isOnline(): boolean;
  /** A failure that the bench ordered for the next search or connection. */
  takeFault(name: 'search' | 'connect'): Failure | undefined;
}
