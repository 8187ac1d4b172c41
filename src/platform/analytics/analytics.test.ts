/*
 * Runs the client on fake timers with a `fetch` that rejects, and reads the names of the sent
 * events from the request bodies.
 */
import { phoneState } from '../bench/phoneState';
import { analytics } from './index';

it('sends events together: after a while, when there are many, and when the app goes away', () => {
  jest.useFakeTimers();
  const post = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('no network'));
  // `splice(0)` empties the recorded calls, so each check sees only the batches sent since the
  // last one.
  const takeBatches = (): string[][] =>
    post.mock.calls
      .splice(0)
      .map(([, init]) => JSON.parse(String(init?.body)).batch.map(({ event }: { event: string }) => event));
  const client = analytics.create({
    key: 'key',
    endpoint: 'http://localhost',
    onEvent: (event) => (event.event === 'dropped' ? null : event),
  });

  client.capture('first');
  client.capture('dropped');
  jest.advanceTimersByTime(4999);
  client.capture('second');
  expect(takeBatches()).toEqual([]);
  // 4999 + 1 ms since 'first'; 'second' didn't restart the wait.
  jest.advanceTimersByTime(1);
  expect(takeBatches()).toEqual([['first', 'second']]);

  // The twentieth capture sends a full batch, and the last one waits.
  for (let count = 0; count < 21; count++) client.capture('one of many');
  expect(takeBatches()).toEqual([Array(20).fill('one of many')]);
  phoneState.set({ appState: 'background' });
  expect(takeBatches()).toEqual([['one of many']]);
});
