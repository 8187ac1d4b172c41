/*
 * Logs each share in the browser before acting on it, then offers the file for download or shows
 * the link in a dialog.
 */
import { recordCall } from '../bench/callLog';
import { offerDownload } from '../files/offerDownload';
import { showSharedLink } from './showSharedLink';
import type { Share } from './types';

export const share: Share = {
  async file({ url }) {
    recordCall('share', 'file', { url });
    await offerDownload(url);
  },
  async link(shared) {
    recordCall('share', 'link', shared);
    await showSharedLink(shared);
  },
};
