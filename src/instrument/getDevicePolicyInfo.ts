import { nativeModules } from '@/platform/nativeModules';
import type { DevicePolicyInfo } from '@/platform/nativeModules/types';

/** What a company forbids on its Android phones; nothing on others. Never fails. */
export async function getDevicePolicyInfo(): Promise<DevicePolicyInfo | undefined> {
  return nativeModules.DevicePolicy?.getDevicePolicyInfo().catch(() => undefined);
}
