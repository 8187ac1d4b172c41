import { requestFailed } from '@/platform/fetch/requestError';
import { files } from '@/platform/files';
import { findLocalImage } from '../../records/findLocalImage';
import type { PaletteItem } from '../../records/PaletteItem';
import { refusalOf } from '../appData/refusals';
import type { SyncPass } from '../SyncPass';
import { uploadPicture } from './uploadPicture';

const mostRefusals = 3;

/** The smallest comes first: one that is too large for the network holds up no other. */
async function findPictures({ stores }: SyncPass): Promise<PaletteItem[]> {
  const pictures: { item: PaletteItem; size: number }[] = [];
  for (const item of await stores.paletteItemStore.getAllWithUnsyncedImages()) {
    const path = await findLocalImage(item);
    if (path) pictures.push({ item, size: await files.size(path) });
  }
  return pictures.sort((a, b) => a.size - b.size).map(({ item }) => item);
}

async function upload(pass: SyncPass, item: PaletteItem): Promise<void> {
  if (item.syncFailCount >= mostRefusals) throw new Error('The service refuses a picture');
  try {
    await pass.step(() => uploadPicture(item));
  } catch (error) {
    if (refusalOf(error) === 'certain') {
      await pass.step(() => pass.stores.paletteItemStore.countRefusedImage(item.uuid));
    }
    throw error;
  }
}

/**
 * Puts addresses in the place of the pictures that are still files of this phone, which has the next pass send them. Takes
 * along what is saved meanwhile, and fails in the end when any is left.
 */
export async function uploadImgs(pass: SyncPass, isNetworkAllowed: () => Promise<boolean>): Promise<void> {
  const tried = new Set<string>();
  const failures: unknown[] = [];
  const findNext = async () => (await pass.wait(findPictures(pass))).find(({ uuid }) => !tried.has(uuid));
  for (let item = await findNext(); item; item = await findNext()) {
    // Many pictures can outlast the stay at home.
    if (!(await isNetworkAllowed())) throw requestFailed();
    tried.add(item.uuid);
    await upload(pass, item).catch((error) => failures.push(error));
  }
  if (failures.length > 0) throw failures[0];
}
