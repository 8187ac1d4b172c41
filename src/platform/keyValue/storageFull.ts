import { phoneState } from '../bench/phoneState';

/** The app looks for the word "ENOSPC", whatever the platform says of a full storage. */
export const storageFullError = (cause?: unknown): Error =>
  Object.assign(new Error('ENOSPC: no space left on device', { cause }), { code: 'ENOSPC' });

export function assertStorageHasRoom(): void {
  if (phoneState.get().storageFull) throw storageFullError();
}
