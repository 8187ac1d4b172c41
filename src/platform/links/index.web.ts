import { arrivedUrls } from '../bench/arrivedUrls';
import { recordCall } from '../bench/callLog';
import { isOutsideAddress } from './isOutsideAddress';
import type { Links } from './types';

const opensInTab = /^https?:/i;

/** The page of the app itself never navigates away; mail and phone links only stand in the bench's log. */
export const links: Links = {
  launchUrl: async () => window.location.href,
  onUrl: arrivedUrls.subscribe,
  canOpen: async (url) => isOutsideAddress(url),
  async open(url) {
    if (!isOutsideAddress(url) && !url.startsWith('app-settings:')) {
      throw new Error('This address cannot be opened');
    }
    recordCall('links', 'open', url);
    if (opensInTab.test(url)) window.open(url, '_blank', 'noopener');
  },
  openSettings: async () => void recordCall('links', 'openSettings'),
  openStorePage: async (id) => void recordCall('links', 'openStorePage', id),
};
