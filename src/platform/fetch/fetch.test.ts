/*
 * Checks `fetch` against a real local server that redirects, stays silent or breaks off its
 * answer, depending on the path. The time limits run on Jest's fake clock, so minutes pass at once
 * while the connections stay real. `asked` collects the paths that reached the server and is
 * emptied after each test.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fetch, type RequestLimit } from './index';

const asked: string[] = [];
const server = createServer((request, response) => {
  asked.push(request.url ?? '');
  // Reads and drops the body, so that a large one is taken in full.
  request.resume();
  if (request.url === '/silent') return;
  if (request.url === '/moved') response.writeHead(307, { Location: '/elsewhere' });
  if (request.url === '/broken-off') response.write('{"half":');
  else response.end();
});
const addressOf = (path: string) => `http://127.0.0.1:${(server.address() as AddressInfo).port}${path}`;

beforeAll(() => new Promise<void>((resolve) => server.listen(0, resolve)));
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
afterEach(() => {
  jest.useRealTimers();
  asked.length = 0;
});

it.each(['Session-Token', 'x-session-token'])(
  'takes the session to no other place than the one it was meant for: %s',
  async (header) => {
    const url = addressOf('/moved');
    await expect(fetch(url, { headers: { [header]: 'secret' } })).rejects.toThrow('Network request failed');
    expect(asked.splice(0)).toEqual(['/moved']);
    expect((await fetch(url)).ok).toBe(true);
    expect(asked.splice(0)).toEqual(['/moved', '/elsewhere']);
  },
);

function formWith(file: Blob): FormData {
  const form = new FormData();
  form.append('file', file);
  return form;
}

describe('without an answer', () => {
  /** Seconds after which it fails, as without a network. */
  async function failsAfter(answer: Promise<unknown>): Promise<number> {
    let failure: unknown;
    // Attached before the clock moves, so that the rejection is never unhandled.
    answer.catch((error) => {
      failure = error;
    });
    for (let seconds = 0; seconds < 1000; seconds++) {
      if (failure) {
        expect(failure).toEqual(new TypeError('Network request failed'));
        return seconds;
      }
      // One second a step makes the number of steps the limit in seconds.
      await jest.advanceTimersByTimeAsync(1000);
    }
    // Reached when nothing failed, so that the comparison fails instead of the loop running on.
    return Number.POSITIVE_INFINITY;
  }

  // 60 seconds of silence, plus the body at 5 bytes per millisecond: 600,000 bytes add 120
  // seconds, the file's 50,000 add 10. A `limitMs` replaces the whole sum.
  it.each<[string, RequestInit & RequestLimit, number]>([
    ['a question', {}, 60],
    ['600 kB over a slow connection', { method: 'POST', body: 'x'.repeat(600_000) }, 180],
    ['a file', { method: 'POST', body: formWith(new Blob(['x'.repeat(50_000)])) }, 70],
    ['a limit of its own', { limitMs: 5000, method: 'POST', body: 'x'.repeat(600_000) }, 5],
  ])('ends the request: %s', async (_, settings, seconds) => {
    jest.useFakeTimers();
    const connection = once(server, 'request');
    const answer = fetch(addressOf('/silent'), settings);
    const [{ socket }] = await connection;
    // Listened for before time passes, as the socket may close before `failsAfter` returns.
    const closed = once(socket, 'close');
    expect(await failsAfter(answer)).toBe(seconds);
    // The limit must end the connection too, not just reject the promise.
    await closed;
  });

  it.each<[string, RequestInit & RequestLimit, number]>([
    ['usually', {}, 300],
    ['with a limit of its own', { limitMs: 5000 }, 5],
  ])('ends one that breaks off: %s', async (_, settings, seconds) => {
    jest.useFakeTimers();
    // The head has arrived, so `fetch` resolves; the limit then strikes while the body is read.
    const answer = await fetch(addressOf('/broken-off'), settings);
    expect(await failsAfter(answer.json())).toBe(seconds);
  });

  it('stops when the caller does', async () => {
    const caller = new AbortController();
    const answer = fetch(addressOf('/silent'), { signal: caller.signal });
    caller.abort();
    await expect(answer).rejects.toThrow(expect.objectContaining({ name: 'AbortError' }));
    // A signal that was aborted before the call fires no event any more, and must stop the request
    // all the same.
    await expect(fetch(addressOf('/silent'), { signal: caller.signal })).rejects.toThrow('abort');
  });
});
