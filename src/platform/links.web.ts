import { arrivedUrls } from './bench/arrivedUrls';
import { recordCall } from './bench/callLog';
import type { Links } from './links.types';

const openable = ['http:', 'https:', 'mailto:', 'tel:'];
const opensInTab = ['http:', 'https:'];

const startsWithOneOf = (url: string, schemes: string[]) => schemes.some((scheme) => url.startsWith(scheme));

/** The page of the app itself never navigates away; mail and phone links only stand in the bench's log. */
export const links: Links = {
  launchUrl: async () => window.location.href,
  onUrl: arrivedUrls.subscribe,
  canOpen: async (url) => startsWithOneOf(url, openable),
  async open(url) {
    if (!startsWithOneOf(url, [...openable, 'app-settings:']))
      throw new Error('This address cannot be opened');
    recordCall('links', 'open', url);
    if (startsWithOneOf(url, opensInTab)) window.open(url, '_blank', 'noopener');
  },
  openSettings: async () => void recordCall('links', 'openSettings'),
  openStorePage: async (id) => void recordCall('links', 'openStorePage', id),
};
