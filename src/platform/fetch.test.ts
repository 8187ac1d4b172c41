/*
 * Sends real requests to a local server whose `/moved` redirects to `/elsewhere`. A request with a
 * session header must fail at the redirect, and the same request without one must follow it.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fetch } from './fetch';

const asked: string[] = [];
const server = createServer((request, response) => {
  asked.push(request.url ?? '');
  if (request.url === '/moved') response.writeHead(307, { Location: '/elsewhere' });
  response.end();
});

beforeAll(() => {
  // Expo puts its own, which needs a phone, in the place of Node's.
  globalThis.fetch = Reflect.get(globalThis, 'originalfetch');
  // Port 0 lets the system choose a free port.
  return new Promise<void>((resolve) => server.listen(0, resolve));
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

it.each(['Session-Token', 'x-session-token'])(
  'takes the session to no other place than the one it was meant for: %s',
  async (header) => {
    const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/moved`;
    await expect(fetch(url, { headers: { [header]: 'secret' } })).rejects.toThrow('Network request failed');
    // `splice(0)` also empties the list, so the next check sees its own requests only.
    expect(asked.splice(0)).toEqual(['/moved']);
    expect((await fetch(url)).ok).toBe(true);
    expect(asked.splice(0)).toEqual(['/moved', '/elsewhere']);
  },
);
