import { isAvailableAsync, requestReview } from 'expo-store-review';
import { recordCall } from './bench/callLog';
import { host } from './host';
import { links } from './links';

export const rating = {
  /** The system's rating dialog on ios, the app's store page on android. Never fails. */
  async ask(): Promise<void> {
    recordCall('rating', 'ask');
    try {
      if (host.os === 'android') await links.openStorePage(host.packageName);
      else if (await isAvailableAsync()) await requestReview();
    } catch {
      // Nobody waits for a rating.
    }
  },
};
