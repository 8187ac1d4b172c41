import { isAvailableAsync, requestReview } from 'expo-store-review';
import { recordCall } from './bench/callLog';
import { host } from './host';
import { links } from './links';
import { settings } from './settings';

export const rating = {
  /** The system's rating dialog on ios, or the app's store page where there is none. Never fails. */
  async ask(): Promise<void> {
    recordCall('rating', 'ask');
    try {
      if (host.os === 'android') await links.openStorePage(host.packageName);
      else if (await isAvailableAsync()) await requestReview();
      else await links.open(`${settings.appStoreUrl}?app=${host.packageName}`);
    } catch {
      // Nobody waits for a rating.
    }
  },
};
