import { findNeededPictures } from '@/datastore/file/findNeededPictures';
import { nextFrame } from '@/lib/nextFrame';
import { waitAtMost } from '@/lib/waitAtMost';
import { files } from '@/platform/files';
import { newFileNames } from '@/platform/storage/newFileIn';

const longestSearchMs = 2000;

type Names = ReadonlySet<string>;

/** Leaves alone what the app has not named itself: pictures of its earlier generation may still have to be imported. */
async function findUnused(folder: string, findNeeded: () => Promise<Names>): Promise<string[]> {
  const newFiles = (await files.list(folder)).flatMap((file) => {
    const [name] = file.match(newFileNames) ?? [];
    return name && file.startsWith(name) ? { name, path: `${folder}/${file}` } : [];
  });
  if (newFiles.length === 0) return [];
  const needed = await findNeeded();
  return newFiles.flatMap(({ name, path }) => (needed.has(name) ? [] : path));
}

const noNames = async () => new Set<string>();

/**
 * What was picked, drawn or shared in earlier runs of the app, and nothing needs any more. To be called before a page
 * opens, which may have new files. Gives none when it takes too long.
 */
export async function findUnusedFiles(): Promise<string[]> {
  const searches = Promise.allSettled([
    findUnused(`${files.documents}/images`, findNeededPictures),
    findUnused(`${files.documents}/picked`, noNames),
    findUnused(files.caches, noNames),
  ]);
  const found = (await waitAtMost(longestSearchMs, searches)) ?? [];
  return found.flatMap((search) => (search.status === 'fulfilled' ? search.value : []));
}

/** The first time there may be thousands, so the app can be used meanwhile. */
export async function removeFiles(paths: readonly string[]): Promise<void> {
  for (const path of paths) {
    await files.remove(path).catch(() => {});
    await nextFrame();
  }
}
