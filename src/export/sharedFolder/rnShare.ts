import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { share } from '@/platform/share';

/** Hands a link to the phone's share sheet. Settles when that closes. */
export function rnShare(url: string, share_type = 'palette-web-share', text = ''): Promise<void> {
  appTracker.onShare({ share_type });
  const title = strings.palettes.share_dialog;
  return share.link(host.os === 'ios' ? { url, title } : { url, title, message: `${text}\n${url}` });
}
