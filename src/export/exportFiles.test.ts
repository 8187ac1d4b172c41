/*
 * Tests how export files are named, replaced and deleted, and how the install id is kept in a
 * file. The clock is fixed, so the dates in file names are known. The tests work on real paths
 * below the caches folder and partly prepare broken files there first.
 */
import { files } from '@/platform/files';
import { getDeviceInfo } from '@/platform/ids/installId';
import {
  append,
  cleanExportsDir,
  createShareFile,
  deleteFile,
  EXPORTS_DIRECTORY,
  exportFilePath,
} from './exportFiles';

const installIdPath = `${files.caches}/device/info.json`;

// Month 2 is March. The time is local and close to midnight, so west of UTC a date taken in UTC
// would already be the 6th. nextTick and setImmediate stay real so that asynchronous work can go
// on.
beforeEach(() =>
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 23, 30), doNotFake: ['nextTick', 'setImmediate'] }),
);
afterEach(() => jest.useRealTimers());

// Names are cut to 60 characters. 59 letters and a blank lose the blank; 59 letters and an emoji
// fit, though the emoji takes two code units.
it.each([
  ['forbidden characters', ' a/b:\n c ', 'a b c 2026-03-05.csv'],
  ['what phones read as a slash', '..%2Fa', '.._2Fa 2026-03-05.csv'],
  ['a blank at the cut', `${'x'.repeat(59)} ${'y'.repeat(10)}`, `${'x'.repeat(59)} 2026-03-05.csv`],
  ['a character of two code units at the cut', `${'x'.repeat(59)}🎨🎨`, `${'x'.repeat(59)}🎨 2026-03-05.csv`],
])('names a file after what it holds: %s', (_, name, file) =>
  expect(exportFilePath('csv', name)).toBe(`${EXPORTS_DIRECTORY}/${file}`),
);

it('gives files without a name a random one', () => {
  // Nothing is left of this name once forbidden characters and blanks are gone, so it counts as no
  // name.
  expect(exportFilePath('csv', ' ?/ ')).toMatch(/\/exports\/[\w-]{21}\.csv$/);
  expect(exportFilePath('csv')).not.toBe(exportFilePath('csv'));
});

it('replaces the export of the same name and empties the folder', async () => {
  await cleanExportsDir();
  await append(await createShareFile('csv', 'Scans'), 'old');
  // Creating the file again must drop "old", while append adds to what is there.
  const path = await createShareFile('csv', 'Scans');
  await append(path, 'new ');
  await append(path, 'ü');
  await append(await createShareFile('json'), '{}');
  expect(await files.readText(path)).toBe('new ü');
  expect(await files.list(EXPORTS_DIRECTORY)).toHaveLength(2);

  await cleanExportsDir();
  expect(await files.list(EXPORTS_DIRECTORY)).toEqual([]);
  expect(await deleteFile(path)).toBe(false);
});

it('makes one install id and keeps it', async () => {
  // Both calls start before an id file is written, and still have to agree on one id.
  const [first, second] = await Promise.all([getDeviceInfo(), getDeviceInfo()]);
  expect(second).toEqual(first);
  expect(await files.readText(installIdPath)).toBe(`{"uuid":"${first.uuid}"}`);
  expect(await getDeviceInfo()).toEqual(first);
});

it.each(['no JSON', '{}', '{"uuid":7}'])('replaces an install id file with %s', async (text) => {
  await files.writeText(installIdPath, text);
  const { uuid } = await getDeviceInfo();
  expect(uuid).toHaveLength(36);
  expect(JSON.parse(await files.readText(installIdPath))).toEqual({ uuid });
});

it('keeps one id in memory while nothing can be written', async () => {
  await files.remove(`${files.caches}/device`);
  // A plain file where the folder belongs makes each attempt to write the id fail.
  await files.writeText(`${files.caches}/device`, 'a file in the way of the folder');
  const info = await getDeviceInfo();
  expect(info.uuid).toHaveLength(36);
  expect(await getDeviceInfo()).toEqual(info);

  await files.remove(`${files.caches}/device`);
  // Once the way is free, the id from memory is written, not a new one.
  expect(await getDeviceInfo()).toEqual(info);
  expect(await files.exists(installIdPath)).toBe(true);
});
