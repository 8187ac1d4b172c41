import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { get } from '../testing/client';
import { startTestServices, type TestServices } from '../testing/startTestServices';

const folder = mkdtempSync(join(tmpdir(), 'built-app-'));
const script = `/js/index-${'0a'.repeat(16)}.js`;
let services: TestServices;

beforeAll(async () => {
  services = await startTestServices({ environment: { SERVICES_APP_DIR: join(folder, 'browser') } });
});
afterAll(async () => {
  await services.close();
  rmSync(folder, { recursive: true });
});

const ask = async (path: string) => {
  const { status, headers } = await get(services.url + path);
  return [status, headers['cache-control']];
};

it('is served as soon as it is built, its page anew each time, and nothing beside it', async () => {
  writeFileSync(join(folder, 'secret.txt'), '');
  for (const path of ['/', script]) expect(await ask(path)).toEqual([404, undefined]);

  mkdirSync(join(folder, 'browser/js'), { recursive: true });
  for (const path of ['/index.html', script]) writeFileSync(join(folder, 'browser', path), 'built');
  expect(await ask('/?t=jobs')).toEqual([200, 'public, max-age=0']);
  expect(await ask(script)).toEqual([200, 'public, max-age=31536000, immutable']);
  expect(await ask('/..%2fsecret.txt')).toEqual([400, undefined]);
});

it('is where links into the app lead', async () => {
  const { status, headers } = await get(`${services.url}/share?t=jobs&next=elsewhere`);
  expect([status, headers.location]).toEqual([302, '/?t=jobs']);
});
