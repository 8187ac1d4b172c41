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
