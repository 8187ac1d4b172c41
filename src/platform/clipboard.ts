import { setStringAsync } from 'expo-clipboard';
import { recordCall } from './bench/callLog';

export const clipboard = {
  /** Never fails: a browser may refuse the clipboard. */
  async write(text: string): Promise<void> {
    recordCall('clipboard', 'write', text);
    await setStringAsync(text).catch(() => false);
  },
};
