/*
 * Carries out sharing in a browser: each call is logged first, then a file becomes a download and
 * a link a dialog.
 */
import { recordCall } from './bench/callLog';
import { offerDownload } from './files/offerDownload';
import { showSharedLink } from './share/showSharedLink';
import type { Share } from './share.types';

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
