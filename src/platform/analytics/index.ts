/*
 * Gathers events in memory and posts them in batches. Screens, identities and exceptions all go
 * through `capture`, where `onEvent` may change or drop them before they join `waiting`. A batch
 * leaves when it is full, when its first event has waited long enough, or when the app goes to the
 * background. Each client has its own id, queue and timer.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { appState } from '../appState';
import { fetch } from '../fetch';
import { random } from '../ids/random';
import { onUncaughtError } from './onUncaughtError';
import type { AnalyticsClient, AnalyticsEvent, AnalyticsOptions, Properties } from './types';

const largestBatch = 20;
const longestWaitMs = 5000;

/** Native modules fail with plain records too. */
function describe(error: unknown) {
  // A thrown 'x' or null has neither field, which gives the type 'Error' and the value 'x' or
  // 'null'.
  const { name, message } = (error ?? {}) as Partial<Error>;
  return { type: name ?? 'Error', value: message ?? String(error) };
}

/**
 * Being async, it turns an error of `JSON.stringify` into a rejection, which `flush` catches.
 */
const post = async (url: string, content: object) =>
  fetch(url, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(content),
    // The last ones leave while the page goes away.
    keepalive: appState.current() !== 'active',
  });

const randomId = () => bytesToHex(random.bytes(16));

function create({ key, endpoint, onEvent = (event) => event }: AnalyticsOptions): AnalyticsClient {
  let distinctId = randomId();
  let waiting: AnalyticsEvent[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function flush() {
    clearTimeout(timer);
    timer = undefined;
    // The queue is swapped before the request starts, so events captured meanwhile go into the
    // next batch and none is sent twice.
    const batch = waiting;
    waiting = [];
    if (batch.length === 0) return;
    await post(`${endpoint}/batch`, { api_key: key, batch }).catch(() => {});
  }

  function capture(event: string, properties: Properties = {}) {
    const passed = onEvent({
      event,
      distinct_id: distinctId,
      properties,
      timestamp: new Date().toISOString(),
    });
    if (!passed) return;
    waiting.push(passed);
    if (waiting.length >= largestBatch) void flush();
    else timer ??= setTimeout(() => void flush(), longestWaitMs);
  }

  const captureException = (error: unknown, properties?: Properties) =>
    capture('$exception', { ...properties, $exception_list: [describe(error)] });

  onUncaughtError(captureException);
  appState.onChange((state) => {
    if (state === 'background') void flush();
  });

  return {
    identify(id, properties = {}) {
      // Set first, so that the `$identify` event already carries the new id.
      distinctId = id;
      capture('$identify', { $set: properties });
    },
    reset() {
      distinctId = randomId();
    },
    capture,
    screen: (name, properties) => capture('$screen', { ...properties, $screen_name: name }),
    captureException,
    flush,
  };
}

export const analytics = { create };
