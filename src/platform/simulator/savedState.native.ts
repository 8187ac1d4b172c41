/*
 * Keeps each text in a file of its own in the cache folder, which the system may empty.
 */
import { File, Paths } from 'expo-file-system';
import type { SavedState } from './savedState.types';

const fileOf = (name: string) => new File(Paths.cache, `simulator.${name}.json`);

export const savedState: SavedState = {
  read(name) {
    const file = fileOf(name);
    return file.exists ? file.textSync() : undefined;
  },
  write: (name, text) => fileOf(name).writeSync(text),
};
