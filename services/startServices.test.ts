/*
 * Starts real services and checks them from outside: their ports, the compression of answers and
 * the access rights of their data folders.
 */
import { chmod, mkdtemp, rm, stat } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { appHeaders, get } from './testing/client';
import { launchServices } from './testing/launchServices';
import { startTestServices } from './testing/startTestServices';

it('takes the next free port', async () => {
  const first = await startTestServices();
  const taken = Number(new URL(first.url).port);
  // Asks for the port that the first one still holds, so it has to move on to a higher one.
  const second = await startTestServices({ port: taken });
  expect(Number(new URL(second.url).port)).toBeGreaterThan(taken);
  for (const { url } of [first, second]) {
    expect((await get(`${url}/cas/platform`, appHeaders())).status).toBe(200);
  }
  await Promise.all([first.close(), second.close()]);
});

it('compresses what is long, except pictures', async () => {
  const services = await startTestServices();
  const encodingOf = async (path: string) => {
    // Every request accepts gzip, so a missing header means that the server chose not to compress.
    const { headers } = await get(services.url + path, { 'Accept-Encoding': 'gzip' });
    return headers['content-encoding'];
  };
  expect(await encodingOf('/store/matching-service/match_priority_matrix.json')).toBe('gzip');
  expect(await encodingOf('/pages/terms')).toBeUndefined();
  expect(await encodingOf('/pages/room.jpg')).toBeUndefined();
  await services.close();
});

it('keeps mails from other users of the machine, and leaves a folder open that somebody has opened', async () => {
  const dataDir = await mkdtemp(join(tmpdir(), 'services-test-'));
  // `mkdtemp` makes a folder that only its owner can enter, so it is opened here to see whether a
  // start leaves it so.
  await chmod(dataDir, 0o755);
  const { end } = await launchServices(dataDir);
  await end();
  // Drops the bits for the file type: 0o40755 of a folder becomes 0o755.
  const modeOf = async (path: string) => (await stat(path)).mode & 0o777;
  expect([await modeOf(dataDir), await modeOf(join(dataDir, 'production'))]).toEqual([0o755, 0o700]);
  await rm(dataDir, { recursive: true });
});
