import { phoneState } from '../bench/phoneState';
import type { DevicePolicy, DevicePolicyInfo } from './types';

const unmanaged: DevicePolicyInfo = {
  disallowBluetooth: false,
  disallowBluetoothSharing: false,
  disallowConfigBluetooth: false,
  hasActiveAdmins: false,
  activeAdminCount: 0,
  adminPackages: [],
};

/** A phone without a company profile, unless the bench says otherwise. */
export const devicePolicy: DevicePolicy = {
  getDevicePolicyInfo: async () => ({ ...unmanaged, ...phoneState.get().policy }),
};
