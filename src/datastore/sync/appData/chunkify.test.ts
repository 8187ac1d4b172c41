/*
 * Checks how chunkify splits, counts and blames, against a fake service that keeps every chunk it
 * is sent. Records are plain numbers equal to their index, so a case names the refused ones
 * directly. The number of requests is compared too, since it shows how far a refused chunk was
 * halved.
 */
import { beginSession } from '@/account/currentSession';
import { flushLogs } from '@/app/tracking/remoteLog';
import { chunkify } from './chunkify';

globalThis.fetch = async () => new Response('{}');
afterAll(flushLogs);

const recordsUpTo = (count: number) => Array.from({ length: count }, (_, index) => index);

/** A service that refuses every request with one of the `refused`; `statusOf` says how it answers the others. */
function serviceThat(refused: number[], statusOf = (_request: number) => 200, refusal = 400) {
  const sent: (readonly number[])[] = [];
  const send = async (chunk: readonly number[]) => {
    // Noted before the verdict, so refused chunks count as requests too and `statusOf` gets 1 for
    // the first.
    sent.push(chunk);
    const code = refused.some((record) => chunk.includes(record)) ? refusal : statusOf(sent.length);
    if (code !== 200) throw { code };
  };
  return { sent, send };
}

// The last number is the requests: with record 0 refused, 250 shrinks through 125, 63, 32, 16, 8,
// 4 and 2 to 1, so 1 + 8 × 2 = 17.
it.each([
  ['nothing to send', 0, [], 0],
  ['all accepted', 251, [], 2],
  ['the first refused', 250, [0], 17],
  ['the last refused', 250, [249], 15],
  ['one that stands alone', 1, [0], 1],
  ['several refused', 251, [3, 250], 18],
  ['nine of fifty refused', 50, [1, 7, 13, 19, 25, 31, 37, 43, 49], 59],
  ['each of some refused', 3, [0, 1, 2], 5],
])('isolates what the service refuses: %s', async (_, count, refused, requests) => {
  const { sent, send } = serviceThat(refused);
  const { poisonItems, ...counts } = await chunkify(recordsUpTo(count), send);
  expect(counts).toEqual({ succeeded: count - refused.length, failed: refused.length });
  // Halves queue behind one another, so three refused records are found as 2, 0, 1.
  expect(poisonItems.sort((a, b) => a - b)).toEqual(refused);
  expect(sent).toHaveLength(requests);
});

it.each([401, 408, 429, 500, undefined])('blames no record for the status %s, and goes on', async (code) => {
  const { sent, send } = serviceThat([], (request) => (request === 1 ? (code as number) : 200));
  expect(await chunkify(recordsUpTo(120), send, 50)).toEqual({ succeeded: 70, failed: 50, poisonItems: [] });
  expect(sent).toHaveLength(3);
});

// With nothing taken, the limit of 15 vain attempts ends the halving; each accepted group resets
// that count, which allows 29.
it.each([
  ['everything', recordsUpTo(250), [], 15],
  ['some, as it takes the others', [0, 100], [0, 100], 29],
])(
  'blames records that the service calls forbidden only beside others that it takes: it refuses %s',
  async (_, refused, blamed, requests) => {
    const { sent, send } = serviceThat(refused, undefined, 403);
    const { poisonItems, failed } = await chunkify(recordsUpTo(250), send);
    expect([failed, poisonItems, sent.length]).toEqual([refused.length, blamed, requests]);
  },
);

it('tells at once what the service has taken', async () => {
  const { send } = serviceThat([], (request) => (request === 2 ? 503 : 200));
  const taken: (readonly number[])[] = [];
  await chunkify(recordsUpTo(5), send, 2, { noteTaken: async (items) => taken.push(items) });
  expect(taken).toEqual([[0, 1], [4]]);
});

it('sends nothing in the name of the next user', async () => {
  const { sent, send } = serviceThat([], () => {
    // The session changes while the first request is under way: that one still counts, the other
    // two fail unsent.
    beginSession();
    return 200;
  });
  expect(await chunkify(recordsUpTo(3), send, 1)).toMatchObject({ succeeded: 1, failed: 2 });
  expect(sent).toHaveLength(1);
});
