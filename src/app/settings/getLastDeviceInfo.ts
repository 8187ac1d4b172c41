/*
 * Reads the record of the last instrument and gives null for anything but a JSON object. Its
 * members are not checked, so callers may find some missing.
 */
import { isRecord, type JsonRecord } from '@/lib/json';
import { keyValue } from '@/platform/keyValue';
import type { LastDeviceInfo } from '../state/slices/device';

const isDeviceInfo = (value: unknown): value is JsonRecord & LastDeviceInfo =>
  isRecord(value) && !Array.isArray(value);

/** The instrument that the app was last connected to. Never fails. */
export async function getLastDeviceInfo(): Promise<LastDeviceInfo | null> {
  // The read is inside the try as well, so a storage failure also gives null.
  try {
    const info: unknown = JSON.parse((await keyValue.get('last_device_info')) ?? 'null');
    return isDeviceInfo(info) ? info : null;
  } catch {
    return null;
  }
}
