/*
 * Measures how large the built apps are, in megabytes of files on disk. One build for web and
 * android serves all the entries, and each entry adds up the files of one folder that its test
 * accepts.
 */
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { once } from '../../src/lib/once';
import { exportApp } from '../lib/expo';

/** Builds as people get them, without the bench. */
const storeFolder = 'dist/store';

const build = once(() => exportApp(['web', 'android'], storeFolder));

const megabytesOf = (folder: string, isCounted: (file: string) => boolean) => async () => {
  const { ok, output } = await build();
  // A failed build throws in each entry that asks, so no size is taken from leftovers of an
  // earlier one.
  if (!ok) throw new Error(output);
  const files = readdirSync(join(storeFolder, folder), { recursive: true, encoding: 'utf8' });
  const sizes = files.filter(isCounted).map((file) => statSync(join(storeFolder, folder, file)).size);
  // A megabyte is a million bytes here: 2 500 000 bytes give 2.5.
  return sizes.reduce((sum, size) => sum + size, 0) / 1e6;
};

export const benchmarks = [
  { name: 'size: code of the browser app', megabytes: megabytesOf('_expo', (file) => file.endsWith('.js')) },
  { name: 'size: code of the android app', megabytes: megabytesOf('_expo', (file) => file.endsWith('.hbc')) },
  {
    name: 'size: pictures (limit: 15 MB)',
    megabytes: megabytesOf('assets', (file) => /\.(png|jpe?g|gif|webp)$/.test(file)),
  },
];
