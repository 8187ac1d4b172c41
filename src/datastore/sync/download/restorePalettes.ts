import type { SyncPass } from '../SyncPass';
import { upsyncPalettes } from '../upload/upsyncPalettes';

/**
 * Brings back those of the folders that were deleted while another phone saved a color into them. The cloud hears of it
 * at once: until the next pass another phone could rename the folder, and would have the old name back.
 */
export async function restorePalettes(pass: SyncPass, uuids: readonly string[]): Promise<void> {
  if (await pass.wait(pass.stores.paletteStore.restoreWithLiveItems(uuids))) await upsyncPalettes(pass);
}
