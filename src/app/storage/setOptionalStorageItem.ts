import { keyValue } from '@/platform/keyValue';
import { isStorageFullExceptionMessage } from './exceptionMessages';
import { showStorageFullAlert } from './showStorageFullAlert';

const pauseAfterFullStorageMs = 60_000;
let pausedUntilMs = 0;

/** Writes what the app can do without. Never fails; tells whether it was written. */
export async function setOptionalStorageItem(key: string, value: string): Promise<boolean> {
  if (Date.now() < pausedUntilMs) return false;
  try {
    await keyValue.set(key, value);
    return true;
  } catch (error) {
    if (isStorageFullExceptionMessage(error instanceof Error ? error.message : String(error))) {
      pausedUntilMs = Date.now() + pauseAfterFullStorageMs;
      showStorageFullAlert();
    }
    return false;
  }
}
