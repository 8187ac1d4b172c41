import { files } from '@/platform/files';
import { findLocalImage } from '../../records/findLocalImage';
import type { PaletteItem } from '../../records/PaletteItem';
import { appData } from '../appData/appData';
import { refusalOf } from '../appData/refusals';
import type { SyncPass } from '../SyncPass';
import { oneByOne } from './oneByOne';

const mostRefusals = 3;

interface Picture {
  item: PaletteItem;
  path: string;
  size: number;
}

/** The smallest first: one that is too large for the network holds up no other. */
async function findPictures({ stores }: SyncPass): Promise<Picture[]> {
  const pictures: Picture[] = [];
  for (const item of await stores.paletteItemStore.getAllWithUnsyncedImages()) {
    const path = await findLocalImage(item);
    if (path) pictures.push({ item, path, size: await files.size(path) });
  }
  return pictures.sort((a, b) => a.size - b.size);
}

async function uploadPicture(pass: SyncPass, { item: { uuid }, path }: Picture): Promise<void> {
  const { paletteItemStore } = pass.stores;
  try {
    const url = await pass.step(() => appData.uploadImage(path));
    await paletteItemStore.change(uuid, (stored) => {
      // The user may have chosen another meanwhile.
      if (stored.localImagePath() === path) stored.replaceLocalImageWithUrl(url);
    });
  } catch (error) {
    if (refusalOf(error) === 'certain') await pass.step(() => paletteItemStore.countRefusedImage(uuid));
    throw error;
  }
}

/**
 * Puts addresses in the place of the pictures that are still files of this phone, which has the next pass send them. As a
 * weak network needs minutes for a picture, that pass waits for one at most. Fails when any is left.
 */
export async function uploadImgs(pass: SyncPass): Promise<void> {
  let hasTried = false;
  const upload = async (picture: Picture) => {
    if (picture.item.syncFailCount >= mostRefusals) throw new Error('The service refuses a picture');
    if (hasTried && pass.needsFollowUp) throw new Error('A picture is left to the next pass');
    hasTried = true;
    await uploadPicture(pass, picture);
  };
  await oneByOne((await pass.wait(findPictures(pass))).map((picture) => () => upload(picture)));
}
