/*
 * Checks the optional write against a simulated phone, and the message patterns behind it. The
 * pause and the memory of the alert live in module variables, so the steps of the first test build
 * on each other and their order matters.
 */
import { initTranslations } from '@/i18n/translate';
import { phoneState } from '@/platform/bench/phoneState';
import { openDialogs } from '@/platform/dialogs/openDialogs';
import { keyValue } from '@/platform/keyValue';
import { isStorageFullExceptionMessage, shouldSuppressExceptionMessage } from './exceptionMessages';
import { setOptionalStorageItem } from './setOptionalStorageItem';

it('pauses for a minute when the storage is full, and says so once', async () => {
  initTranslations();
  jest.useFakeTimers();
  phoneState.set({ storageFull: true });
  expect(await setOptionalStorageItem('key', 'text')).toBe(false);

  // There is room again, yet the write is refused: the pause is checked before the storage is
  // touched.
  phoneState.set({ storageFull: false });
  expect(await setOptionalStorageItem('key', 'text')).toBe(false);
  // The fake clock moves Date.now() too. At exactly 60,000 ms the time is no longer below the end
  // of the pause.
  jest.advanceTimersByTime(60_000);
  expect(await setOptionalStorageItem('key', 'text')).toBe(true);
  expect(await keyValue.get('key')).toBe('text');

  phoneState.set({ storageFull: true });
  await setOptionalStorageItem('key', 'text');
  expect(openDialogs.snapshot()).toHaveLength(1);
});

// The word boundary after 640 rejects 6401, and the Cocoa pattern, unlike ENOSPC, minds upper and
// lower case.
it.each([
  ['ENOSPC: no space', true],
  ['write failed, OUT OF SPACE', true],
  ['NSCocoaErrorDomain Code=640 "…"', true],
  ['NSCocoaErrorDomain Code=6401', false],
  ['nscocoaerrordomain code=640', false],
  ['XENOSPC', false],
  ['out of spaceships', false],
])('reads "%s" as a full storage: %s', (message, isFull) => {
  expect(isStorageFullExceptionMessage(message)).toBe(isFull);
});

it.each([
  ['Network request failed', true],
  ['Network request failed.', false],
  ["ENOENT: no such file or directory, open '/caches/device/info.json'", true],
  ["ENOENT: no such file or directory, open '/caches/other.json'", false],
  ['', false],
  [undefined, false],
])('keeps "%s" out of the reports: %s', (message, isHarmless) => {
  expect(shouldSuppressExceptionMessage(message)).toBe(isHarmless);
});
