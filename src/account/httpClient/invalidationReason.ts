import { toRecord } from '@/lib/json';
import { fetch } from '@/platform/fetch';
import { serverErrors } from './serverErrors';

/** Another device signed in with a mailed code. */
export const SESSION_REPLACED_REASON = 'session_replaced';

/** Why a session ended, as far as the answer says it. */
export function sessionInvalidationReason(body: unknown): string | undefined {
  const reason = toRecord(toRecord(body).data).invalidation_reason;
  return typeof reason === 'string' ? reason : undefined;
}

/** The user waits to be led to the login. */
const limitMs = 5000;

interface RefusedRequest {
  /** Body of the answer. */
  response: unknown;
  requestURL: string;
  casBaseURL: string;
  casProfileURL: string;
  headers: Record<string, string>;
  fetcher?: typeof fetch;
}

/** Only the account service knows the reason; for a request that another service refused it is asked. */
export async function resolveSessionInvalidationReason({
  response,
  requestURL,
  casBaseURL,
  casProfileURL,
  headers,
  fetcher = fetch,
}: RefusedRequest): Promise<string | undefined> {
  const reason = sessionInvalidationReason(response);
  const isInvalidSession = toRecord(response).message === serverErrors.INVALID_SESSION;
  if (reason !== undefined || !isInvalidSession || requestURL.startsWith(casBaseURL)) return reason;
  try {
    const answer = await fetcher(casProfileURL, { method: 'GET', headers, limitMs });
    return answer.status === 401 ? sessionInvalidationReason(await answer.json()) : undefined;
  } catch {
    return undefined;
  }
}
