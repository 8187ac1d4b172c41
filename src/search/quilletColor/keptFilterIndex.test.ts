/*
 * Counts the calls of a mock over two starts in a row: one when the file must be made, none when
 * it can be read, two when writing fails. The tests share a folder, which the second one removes
 * so that no earlier file is found.
 */
import { files } from '@/platform/files';
import type { FilterIndex } from '../engine/filterIndex';
import { keptFilterIndex } from './keptFilterIndex';

const index: FilterIndex = {
  has_inspirations: true,
  filters: [{ k: 'brand', v: 'Alpha', kt: 'Brand', vt: null }],
  products: [[0]],
  inspirations: [],
};

const folder = `${files.documents}/libraries/1-2`;
const workOut = jest.fn(async () => index);

const startTwice = async () => {
  workOut.mockClear();
  for (let start = 0; start < 2; start++) expect(await keptFilterIndex(folder, workOut)).toEqual(index);
  return workOut.mock.calls.length;
};

it('works the filters out once, and again when their file is damaged', async () => {
  expect(await startTwice()).toBe(1);
  expect(await startTwice()).toBe(0);
  const [name] = await files.list(folder);
  for (const damaged of ['', '{"filters":[{"k":"br', '{}']) {
    await files.writeText(`${folder}/${name}`, damaged);
    // The first start can't use the damaged text, works the filters out and writes them again; the
    // second start reads that file, which makes one call.
    expect(await startTwice()).toBe(1);
  }
});

it('works them out at each start of a full phone', async () => {
  await files.remove(folder);
  const writing = jest.spyOn(files, 'writeText').mockRejectedValue(new Error('ENOSPC'));
  expect(await startTwice()).toBe(2);
  writing.mockRestore();
});
