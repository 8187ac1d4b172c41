import { isUnanswered, requestFailed } from '@/platform/fetch/requestError';
import { files } from '@/platform/files';
import { DataStore } from '../../DataStore';
import { findLocalImage } from '../../records/findLocalImage';
import type { PaletteItem } from '../../records/PaletteItem';
import type { PaletteItemStore } from '../../stores/PaletteItemStore';
import { refusalOf } from '../appData/refusals';
import type { SyncPass } from '../SyncPass';
import { restingPictures } from './restingPictures';
import { uploadPicture } from './uploadPicture';

const mostRefusals = 3;

/** The smallest comes first: one that is too large for the network holds up no other. */
async function findPictures(store: PaletteItemStore): Promise<PaletteItem[]> {
  const pictures: { item: PaletteItem; size: number }[] = [];
  for (const item of await store.getAllWithUnsyncedImages()) {
    const path = await findLocalImage(item);
    if (path) pictures.push({ item, size: await files.size(path) });
  }
  return pictures.sort((a, b) => a.size - b.size).map(({ item }) => item);
}

const isRefused = ({ syncFailCount }: PaletteItem) => syncFailCount >= mostRefusals;

/** Whether pictures wait that the service may still take. */
export const hasPictures = async (): Promise<boolean> =>
  !(await findPictures(DataStore.paletteItemStore)).every(isRefused);

async function upload(pass: SyncPass, item: PaletteItem): Promise<void> {
  if (isRefused(item)) throw new Error('The service refuses a picture');
  try {
    await pass.step(() => uploadPicture(item));
  } catch (error) {
    if (refusalOf(error) === 'certain') {
      await pass.step(() => pass.stores.paletteItemStore.countRefusedImage(item.uuid));
    } else if (!isUnanswered(error)) {
      restingPictures.noteFailure(item.uuid);
    }
    throw error;
  }
}

/**
 * Puts addresses in the place of the pictures that are still files of this phone, which has the next pass send them. Takes
 * along what is saved meanwhile, and fails in the end when any is left but for those that rest.
 */
export async function uploadImgs(pass: SyncPass, isNetworkAllowed: () => Promise<boolean>): Promise<void> {
  const tried = new Set<string>();
  const failures: unknown[] = [];
  for (;;) {
    const pictures = await pass.wait(findPictures(pass.stores.paletteItemStore));
    const left = pictures.filter(({ uuid }) => tried.has(uuid) || !restingPictures.has(uuid));
    const item = left.find(({ uuid }) => !tried.has(uuid));
    if (!item) {
      if (left.length > 0) throw failures.at(0) ?? new Error('The address of a picture was not stored');
      return;
    }
    // Many pictures can outlast the stay at home.
    if (!(await isNetworkAllowed())) throw requestFailed();
    tried.add(item.uuid);
    await upload(pass, item).catch((error) => failures.push(error));
  }
}
