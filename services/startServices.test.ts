import { appHeaders, get } from './testing/client';
import { startTestServices } from './testing/startTestServices';

it('takes the next free port', async () => {
  const first = await startTestServices();
  const taken = Number(new URL(first.url).port);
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
    const { headers } = await get(services.url + path, { 'Accept-Encoding': 'gzip' });
    return headers['content-encoding'];
  };
  expect(await encodingOf('/store/matching-service/match_priority_matrix.json')).toBe('gzip');
  expect(await encodingOf('/pages/terms')).toBeUndefined();
  expect(await encodingOf('/pages/room.jpg')).toBeUndefined();
  await services.close();
});
