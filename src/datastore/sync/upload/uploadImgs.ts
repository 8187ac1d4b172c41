import { files } from '@/platform/files';
import type { PaletteItem } from '../../records/PaletteItem';
import { TABLE } from '../../TABLE';
import { appData } from '../appData/appData';
import { refusalOf } from '../appData/refusals';
import type { SyncPass } from '../SyncPass';

const uploadsAtOnce = 5;
const mostRefusals = 3;

/** Where the picture lies that the cloud lacks. Nothing when there is none, or no longer. */
async function findUnsentPicture(item: PaletteItem): Promise<string | null> {
  const path = item.image?.url || item.isDeleted ? null : item.localImagePath();
  return path && (await files.exists(path)) ? path : null;
}

/** Whether a later pass is to send the picture. */
export const awaitsPicture = async (pass: SyncPass, item: PaletteItem): Promise<boolean> =>
  !pass.hopelessPictures.has(item.uuid) && (await findUnsentPicture(item)) !== null;

async function uploadPicture(pass: SyncPass, item: PaletteItem): Promise<void> {
  const path = await findUnsentPicture(item);
  if (!path) return;
  const url = await pass.wait(appData.uploadImage(path));
  await pass.stores.paletteItemStore.change(item.uuid, (stored) => {
    // The user may have chosen another meanwhile.
    if (stored.localImagePath() === path) stored.replaceLocalImageWithUrl(url);
  });
}

/** The last refusal isn't counted: the item would stay behind with its picture, later changes and all. */
async function noteRefusal(pass: SyncPass, { uuid, syncFailCount }: PaletteItem): Promise<void> {
  if (syncFailCount + 1 >= mostRefusals) pass.hopelessPictures.add(uuid);
  else await pass.stores.baseStore.incrementSyncFailCount(TABLE.PALETTE_ITEMS, [uuid]);
}

/** Puts addresses in the place of the pictures that are still files of this phone. */
export async function uploadImgs(pass: SyncPass): Promise<void> {
  const unsynced = await pass.stores.paletteItemStore.getAllWithUnsyncedImages();
  // An item that was given up itself won't take its picture along.
  const waiting = unsynced.filter(({ syncFailCount }) => syncFailCount < mostRefusals);
  const failures: unknown[] = [];
  const upload = async (item: PaletteItem) => {
    try {
      await uploadPicture(pass, item);
    } catch (error) {
      if (refusalOf(error) === 'certain') await noteRefusal(pass, item);
      else failures.push(error);
    }
  };
  while (waiting.length > 0 && pass.isCurrent()) {
    await Promise.all(waiting.splice(0, uploadsAtOnce).map(upload));
  }
  if (failures.length > 0) throw failures[0];
}
