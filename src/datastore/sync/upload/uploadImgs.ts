import { files } from '@/platform/files';
import { toList } from '@/platform/json';
import { keyValue } from '@/platform/keyValue';
import type { PaletteItem } from '../../records/PaletteItem';
import { TABLE } from '../../TABLE';
import { appData } from '../appData/appData';
import { refusalOf } from '../appData/refusals';
import { askIfThere, type SyncPass } from '../SyncPass';
import { oneByOne } from './oneByOne';

/** From then on the rest of the pass has its turn: a weak network needs minutes for a picture. */
const longestTurnMs = 60_000;
const mostRefusals = 3;

/** Holds the ids of items whose pictures were on their way already, the latest last. */
const triedKey = 'tried_pictures';

/** Where the picture lies that the cloud lacks. Nothing when there is none, or no longer. */
async function findUnsentPicture(item: PaletteItem): Promise<string | null> {
  const path = item.image?.url || item.isDeleted ? null : item.localImagePath();
  return path && (await files.exists(path)) ? path : null;
}

/** Whether a later pass is to send the picture. */
export const awaitsPicture = async (pass: SyncPass, item: PaletteItem): Promise<boolean> =>
  !pass.hopelessPictures.has(item.uuid) && (await findUnsentPicture(item)) !== null;

/** The last refusal isn't counted: the item would stay behind with its picture, later changes and all. */
async function noteRefusal(pass: SyncPass, { uuid, syncFailCount }: PaletteItem): Promise<void> {
  if (syncFailCount + 1 >= mostRefusals) pass.hopelessPictures.add(uuid);
  else await pass.stores.baseStore.incrementSyncFailCount(TABLE.PALETTE_ITEMS, [uuid]);
}

async function uploadPicture(pass: SyncPass, item: PaletteItem, path: string): Promise<void> {
  try {
    const url = await pass.step(() => appData.uploadImage(path));
    await pass.stores.paletteItemStore.change(item.uuid, (stored) => {
      // The user may have chosen another meanwhile.
      if (stored.localImagePath() === path) stored.replaceLocalImageWithUrl(url);
    });
  } catch (error) {
    if (refusalOf(error) !== 'certain') throw error;
    await noteRefusal(pass, item);
  }
}

/** Those of some items whose pictures were on their way before, the latest last. */
async function readTried(items: readonly PaletteItem[]): Promise<string[]> {
  const stored = await keyValue.get(triedKey).catch(() => null);
  const waiting = new Set(items.map(({ uuid }) => uuid));
  return toList(JSON.parse(stored ?? '[]'))
    .map(String)
    .filter((uuid) => waiting.has(uuid));
}

/**
 * Puts addresses in the place of the pictures that are still files of this phone. One that is too large for the network
 * goes behind the others from then on, even when the app ends while it is on its way.
 */
export async function uploadImgs(pass: SyncPass): Promise<void> {
  const unsynced = await pass.stores.paletteItemStore.getAllWithUnsyncedImages();
  // An item that was given up itself won't take its picture along.
  const waiting = unsynced.filter(({ syncFailCount }) => syncFailCount < mostRefusals);
  if (waiting.length === 0) return;
  // A picture would take minutes to find out that nobody answers.
  await pass.step(askIfThere);

  const startedAt = performance.now();
  let tried = await readTried(waiting);
  waiting.sort((a, b) => tried.indexOf(a.uuid) - tried.indexOf(b.uuid));
  const upload = async (item: PaletteItem) => {
    const path = await pass.step(() => findUnsentPicture(item));
    if (!path) return;
    if (performance.now() - startedAt >= longestTurnMs) {
      pass.needsFollowUp = true;
      throw new Error('A picture is left to the next pass');
    }
    tried = [...tried.filter((uuid) => uuid !== item.uuid), item.uuid];
    await keyValue.set(triedKey, JSON.stringify(tried)).catch(() => {}); // A full phone keeps the old order.
    await uploadPicture(pass, item, path);
  };
  await oneByOne(waiting.map((item) => () => upload(item)));
}
