import { files } from '@/platform/files';
import { newFileIn } from '@/platform/storage/newFileIn';
import { joinPath } from '@/platform/storage/plainPath';

/** Holds downloaded profiles, imported ones and the last manifest. */
const profileFolder = joinPath(files.documents, 'icc_profiles');

export const MANIFEST_FILE = 'manifest.json';

export const profilePath = (file: string): string => joinPath(profileFolder, file);

const unfinished = /^[0-9a-f]+\.part$/;
const beingWritten = new Set<string>();

/** Removes what is left of downloads and imports that ended with the app. */
async function removeLeftovers() {
  const leftovers = (await files.list(profileFolder))
    .filter((name) => unfinished.test(name))
    .map(profilePath)
    .filter((path) => !beingWritten.has(path));
  for (const path of leftovers) await files.remove(path);
}

/** A file gets its name only when `write` has written and checked all of it. */
export async function writeProfileFile<Result>(
  file: string,
  write: (path: string) => Promise<Result>,
): Promise<Result> {
  const path = newFileIn(profileFolder, 'part');
  beingWritten.add(path);
  try {
    await files.makeFolder(profileFolder);
    await removeLeftovers();
    const result = await write(path);
    await files.move(path, profilePath(file));
    return result;
  } finally {
    await files.remove(path);
    beingWritten.delete(path);
  }
}
