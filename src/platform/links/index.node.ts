/*
 * Writes requests to open something into the call log instead of carrying them out; arriving
 * addresses come from `arrivedUrls`.
 */
import { arrivedUrls } from '../bench/arrivedUrls';
import { recordCall } from '../bench/callLog';
import { isOutsideAddress } from './isOutsideAddress';
import type { Links } from './types';

export const links: Links = {
  // No address starts the app under Node.
  launchUrl: async () => null,
  onUrl: arrivedUrls.subscribe,
  canOpen: async (url) => isOutsideAddress(url),
  open: async (url) => void recordCall('links', 'open', url),
  openSettings: async () => void recordCall('links', 'openSettings'),
  openStorePage: async (id) => void recordCall('links', 'openStorePage', id),
};
