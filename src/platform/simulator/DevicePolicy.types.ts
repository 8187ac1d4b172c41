/** What an Android company profile forbids. */
export interface DevicePolicyInfo {
  disallowBluetooth: boolean;
  disallowBluetoothSharing: boolean;
  disallowConfigBluetooth: boolean;
  hasActiveAdmins: boolean;
  activeAdminCount: number;
  adminPackages: string[];
}

/**
 * Answers through a promise, so callers have to wait before they know what the profile forbids.
 */
export interface DevicePolicy {
  getDevicePolicyInfo(): Promise<DevicePolicyInfo>;
}
