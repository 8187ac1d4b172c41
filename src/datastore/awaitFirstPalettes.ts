import { awaitFirstDownload } from './awaitFirstDownload';
import { DataStore } from './DataStore';
import { SyncKey } from './sync/SyncKey';

/** Like `awaitFirstDownload`, for the folders. One that was made on this phone is enough. */
export const awaitFirstPalettes = async (options?: { onePass: boolean }): Promise<boolean> =>
  (await DataStore.paletteStore.getCount()) === 0 && awaitFirstDownload([SyncKey.Palettes], options);
