import type { DevicePolicyInfo } from '@/platform/nativeModules/types';

/** Whether a company's rules can keep the phone from finding instruments. */
export const hasBleRestrictions = (info?: DevicePolicyInfo | null): boolean =>
  !!info && (info.disallowBluetooth || info.disallowBluetoothSharing);
