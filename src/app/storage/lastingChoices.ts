import { keyValue } from '@/platform/keyValue';
import { setOptionalStorageItem } from './setOptionalStorageItem';

/** What isn't kept, mostly because the phone is full. */
const ofThisRun = new Map<string, string>();

/**
 * Choices that the app waits for. When the phone can't keep one, it counts until the app ends, or nobody would get past
 * the question.
 */
export const lastingChoices = {
  get: async (key: string): Promise<string | null> => ofThisRun.get(key) ?? keyValue.get(key),
  async set(key: string, choice: string): Promise<void> {
    if (await setOptionalStorageItem(key, choice)) ofThisRun.delete(key);
    else ofThisRun.set(key, choice);
  },
  /** The next start asks again. */
  setForThisRun: (key: string, choice: string): void => void ofThisRun.set(key, choice),
  async remove(key: string): Promise<void> {
    ofThisRun.delete(key);
    await keyValue.remove(key);
  },
};
