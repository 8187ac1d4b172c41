import { hexToBytes } from '@noble/hashes/utils.js';
import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { RequestFailure } from '@/account/httpClient/RequestFailure';
import type { Scan } from '@/color/Scan';
import { type JsonRecord, toList, toRecord, toText } from '@/lib/json';
import { sha256 } from '@/lib/sha256';
import { fetch } from '@/platform/fetch';
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { uuidFromBytes } from '@/platform/ids/identifiers';
import { Palette } from '../../records/Palette';
import { PaletteItem } from '../../records/PaletteItem';
import { readSharedRecord } from './readSharedRecord';
import { withPackage } from './request';

/** Anybody may see what is shared, so the request says nothing of the user. */
async function fetchShared(address: string, shareId: string): Promise<JsonRecord> {
  const answer = await fetch(`${address}/${encodeURIComponent(shareId)}`);
  if (!answer.ok) {
    const cause = new RequestFailure(answer.status);
    throw new Error(`error loading shared palette: status ${answer.status}`, { cause });
  }
  return readSharedRecord(await answer.json());
}

/**
 * Whoever took the scan may be this very user, and edits of the copy mustn't reach the original. The id is the same at
 * each opening of the link, so that what was saved from it counts as saved.
 */
function giveOwnId(scan: Scan, shareId: string): void {
  const { extra_data } = scan.colorReading;
  // The signature of a paint partner holds for this id alone.
  if (extra_data.sigv1 || extra_data.sig) return;
  const name = new TextEncoder().encode(`${shareId}/${extra_data.scan_uuid}`);
  scan.uuid = uuidFromBytes(hexToBytes(sha256(name)).slice(0, 16));
  scan.colorReading.extra_data = { ...extra_data, scan_uuid: scan.uuid };
}

/** Of a stranger's picture only the address counts: a file name would have this phone upload what lies there. */
function readItem(json: unknown, shareId: string): PaletteItem {
  const { image, ...rest } = toRecord(json);
  const item = new PaletteItem({ ...rest, uuid: CreateUUID(), image: image && { url: toRecord(image).url } });
  if (item.scan) giveOwnId(item.scan, shareId);
  return Object.assign(item, { isForeign: true });
}

/** Folders and colours behind links. */
export const sharedFolders = {
  /** `palette` is its JSON with the items. The answer names the link by `share_id`, the older one by `share_url`. */
  async sharePalette(palette: object, legacy = false) {
    const { email, active_subscription } = CurrentUser;
    if (legacy && !(email && active_subscription)) throw new Error('There is nobody to share as.');
    const owner = legacy && { owner: email, app_id: active_subscription?.theme?.customer_name };
    const { palette_share, palette_share_legacy } = config.app_data;
    const answer = await CurrentUser.fetchHelper.post(
      legacy ? palette_share_legacy : palette_share,
      { palette, extra_data: { platform_id: config.platform_id }, ...owner },
      { ...withPackage, isPaletteShare: true },
    );
    const { share_id, share_url } = toRecord(answer);
    return { share_id: toText(share_id), share_url: toText(share_url) };
  },

  async fetchSharedPalette(shareId: string) {
    const answer = await fetchShared(config.app_data.shared_palette, shareId);
    const { paletteItems, ...palette } = toRecord(answer.palette);
    const items = toList(paletteItems).map((item) => readItem(item, shareId));
    return { ...answer, palette: new Palette(palette).withItems(items) };
  },

  async fetchSharedItem(shareId: string) {
    const answer = await fetchShared(config.app_data.shared_palette_item, shareId);
    return { ...answer, item: readItem(answer.item, shareId) };
  },
};
