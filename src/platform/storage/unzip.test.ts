/*
 * Runs unzip on real files through nodeByteFiles, with archives that fflate builds in memory. The
 * helper unpack clears the target folder, writes the archive to the caches and returns the folder
 * for the checks. Besides the plain case, the tests damage archives, falsify a size, abort, and
 * use names that lead out of the folder.
 */
import { type Zippable, zipSync } from 'fflate';
import { files } from '../files';
import { nodeByteFiles } from './nodeByteFiles';
import { unzip } from './unzip';

const text = (content: string) => new TextEncoder().encode(content);
/**
 * 20 bytes repeated 100,000 times make 2,000,000, more than the 1 MiB that unzip reads at once, so
 * a stored entry needs two reads.
 */
const long = text('a line that repeats\n'.repeat(100_000));

async function unpack(bytes: Uint8Array) {
  const archive = `${files.caches}/a.zip`;
  const folder = `${files.caches}/unpacked`;
  // Files of an earlier test would otherwise satisfy or spoil the checks for existence and size.
  await files.remove(folder);
  await files.writeBase64(archive, Buffer.from(bytes).toString('base64'));
  await unzip(nodeByteFiles, archive, folder);
  return folder;
}

it('writes every entry, packed or stored', async () => {
  const entries: Zippable = { 'inner/long.txt': long, 'stored.txt': [text('short'), { level: 0 }] };
  const folder = await unpack(zipSync(entries));
  expect(await files.size(`${folder}/inner/long.txt`)).toBe(long.length);
  expect(await files.readText(`${folder}/stored.txt`)).toBe('short');
});

// The cut of 30 bytes takes the end record of 22 bytes and a part of the list before it. Byte 60
// lies in the stored content, which begins at 30 + 5 = 35 behind the header and the name, so only
// the checksum can tell.
it.each([
  ['cut at the end', (archive: Uint8Array) => archive.subarray(0, archive.length - 30)],
  ['one byte changed', (archive: Uint8Array) => archive.with(60, archive[60] ^ 1)],
])('fails on a damaged archive: %s', async (_, damage) => {
  await expect(
    unpack(damage(zipSync({ 'a.txt': [long.subarray(0, 1000), { level: 0 }] }))),
  ).rejects.toThrow();
});

it.each([6, 0] as const)('stops at the size that an entry claims, at packing level %i', async (level) => {
  const archive = zipSync({ 'a.txt': [long, { level }] });
  // In the list at the end of the archive, the size stands 24 bytes behind the start of its entry.
  const listAt = new DataView(archive.buffer).getUint32(archive.length - 6, true);
  new DataView(archive.buffer).setUint32(listAt + 24, 10, true);
  await expect(unpack(archive)).rejects.toThrow('damaged');
  // The size is checked before a chunk is appended, so the file can't grow beyond the claimed 10
  // bytes.
  expect(await files.size(`${files.caches}/unpacked/a.txt`)).toBeLessThanOrEqual(10);
});

it('stops when it is told to', async () => {
  const archive = `${files.caches}/a.zip`;
  await files.writeBase64(archive, Buffer.from(zipSync({ 'a.txt': long })).toString('base64'));
  await expect(unzip(nodeByteFiles, archive, files.caches, AbortSignal.abort())).rejects.toThrow('aborted');
});

it.each(['../evil.txt', '..\\evil.txt', '%2e%2e/evil.txt', '/evil.txt'])(
  'writes nothing when an entry leads out of the folder: %s',
  async (name) => {
    await expect(unpack(zipSync({ 'good.txt': text('x'), [name]: text('x') }))).rejects.toThrow('outside');
    expect(await files.exists(`${files.caches}/evil.txt`)).toBe(false);
    // The good entry comes first in the archive, so its absence shows that all names are checked
    // before anything is written.
    expect(await files.exists(`${files.caches}/unpacked/good.txt`)).toBe(false);
  },
);
