import { files } from '@/platform/files';
import type { PaletteItem } from './PaletteItem';

/** Where an item's picture lies. Nothing if another phone has it, under a path that this one may not even look for. */
export async function findLocalImage(item: PaletteItem): Promise<string | undefined> {
  const path = item.localImagePath();
  return path && (await files.exists(path).catch(() => false)) ? path : undefined;
}
