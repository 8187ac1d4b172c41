import { toNumber, toRecord } from '@/lib/json';
import { phoneState } from '../bench/phoneState';
import { inTime, longestSilenceMs } from './inTime';
import { requestFailed, toRequestError } from './requestError';

export interface RequestLimit {
  /** For the request with its whole answer, in place of the usual limits. */
  limitMs?: number;
}

/** What is sent takes its time over a slow connection. */
const slowestBytesPerMs = 5;
/** For the answer once it has begun. */
const longestAnswerMs = 300_000;

/** A redirect would take the session along to whatever host it names. */
function mayFollow(init: RequestInit): boolean {
  const headers = new Headers(init.headers);
  return !headers.get('Session-Token') && !headers.get('x-session-token');
}

/** In bytes, as near as a limit needs it. */
function sizeOf(body: unknown): number {
  if (typeof body === 'string') return body.length;
  if (body instanceof FormData) return [...body.values()].reduce((sum, part) => sum + sizeOf(part), 0);
  return toNumber(toRecord(body).size) ?? 0;
}

/** Stops with the caller's signal too. Older browsers can't join signals by themselves. */
function stopWith(signal?: AbortSignal | null): AbortController {
  const controller = new AbortController();
  const stop = () => controller.abort(signal?.reason);
  if (signal?.aborted) stop();
  signal?.addEventListener('abort', stop, { once: true });
  return controller;
}

/**
 * The one HTTP call of the app. A request that holds the user's session fails when it is redirected. Where no answer
 * comes, or only a part of it, the request ends and fails as without a network.
 */
export async function fetch(
  input: string | URL | Request,
  { limitMs, signal, ...init }: RequestInit & RequestLimit = {},
): Promise<Response> {
  if (phoneState.get().network === 'none') throw requestFailed();
  const startedAt = performance.now();
  const request = stopWith(signal);

  const within = <Part>(ms: number, part: Promise<Part>): Promise<Part> =>
    inTime(ms, part).catch((error) => {
      request.abort();
      // On phones a stopped request fails like any other.
      throw signal?.aborted ? error : toRequestError(error);
    });

  const answer = await within(
    limitMs ?? longestSilenceMs + sizeOf(init.body) / slowestBytesPerMs,
    globalThis.fetch(input, {
      ...init,
      signal: request.signal,
      redirect: mayFollow(init) ? init.redirect : 'error',
    }),
  );
  const restMs = limitMs === undefined ? longestAnswerMs : limitMs - (performance.now() - startedAt);
  const { text, arrayBuffer } = answer;
  const readText = () => within(restMs, text.call(answer));
  async function readJson(): Promise<unknown> {
    const json = await readText();
    try {
      return JSON.parse(json);
    } catch (error) {
      // The log-in page of a network stands in the service's place.
      throw requestFailed(error);
    }
  }
  return Object.assign(answer, {
    text: readText,
    json: readJson,
    arrayBuffer: () => within(restMs, arrayBuffer.call(answer)),
  });
}
