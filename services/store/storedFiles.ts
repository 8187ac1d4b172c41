import { existsSync } from 'node:fs';
import { basename, join } from 'node:path';
import { picturesFolder } from '../../tools/libraries/sampleFiles';
import { ensureSample } from '../libraries/findLibrary';
import type { ServiceSet } from './ServiceSet';
import { findUpload } from './uploads';

export interface StoredFile {
  file: string;
  type: string;
  disposition: string | null;
}

/** Pictures that come with the services, by the folder in their key. */
const ownPictures: Record<string, { folder: string; type: string }> = {
  theme: { folder: join('services', 'seed', 'theme'), type: 'image/png' },
  library: { folder: picturesFolder, type: 'image/jpeg' },
};

const folderOf = (key: string) => key.split('/')[0];

export const isOwnPicture = (key: string) => Object.hasOwn(ownPictures, folderOf(key));

/** What lies under a key: a picture of ours, or a file that somebody uploaded. */
export async function findStoredFile(set: ServiceSet, key: string): Promise<StoredFile | undefined> {
  if (!isOwnPicture(key)) return findUpload(set, key);
  const { folder, type } = ownPictures[folderOf(key)];
  if (folder === picturesFolder) await ensureSample(folder);
  const file = join(folder, basename(key));
  return existsSync(file) ? { file, type, disposition: null } : undefined;
}
