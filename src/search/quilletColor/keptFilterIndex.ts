import { files } from '@/platform/files';
import type { FilterIndex } from '../engine/filterIndex';
import { parseFilterIndex } from './parseFilterIndex';

/**
 * The filters of a downloaded library, worked out once: that takes a cheap phone a second. They lie in the folder of
 * that download, beside a database that never changes.
 */
export async function keptFilterIndex(
  folder: string,
  workOut: () => Promise<FilterIndex>,
): Promise<FilterIndex> {
  const path = `${folder}/filters.json`;
  try {
    return parseFilterIndex(JSON.parse(await files.readText(path)));
  } catch {
    // It is the first time, or the app's end has cut the file.
    const index = await workOut();
    // A full phone works them out at each start.
    await files.writeText(path, JSON.stringify(index)).catch(() => {});
    return index;
  }
}
