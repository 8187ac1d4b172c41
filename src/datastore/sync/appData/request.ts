import { CurrentUser } from '@/account/CurrentUser';
import type { RequestOptions } from '@/account/httpClient/requestHeaders';
import { waitAtMost } from '@/platform/waitAtMost';

/** Names the active package to the service. */
export const withPackage: RequestOptions = { includeSubID: true };

/** Long enough for the largest upload over a slow connection. */
const longestWaitMs = 300_000;

/** Fails when no answer comes: a connection that died unnoticed must not hold up every later sync. */
export async function inTime<Answer>(request: Promise<Answer>, limitMs = longestWaitMs): Promise<Answer> {
  const answer = await waitAtMost(limitMs, request);
  if (answer === undefined) throw new Error('The app-data service did not answer in time.');
  return answer;
}

export const post = (url: string, body: object, options?: RequestOptions): Promise<unknown> =>
  inTime(CurrentUser.fetchHelper.post(url, body, options));
