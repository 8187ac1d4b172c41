import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import type { JsonRecord } from '@/platform/json';
import { config } from '../config';
import { accountEnvironment } from '../environment';
import { resolveSessionInvalidationReason } from './invalidationReason';
import { RequestFailure } from './RequestFailure';
import type { RequestUser } from './requestHeaders';

/** Many requests fail together when a session ends; the user hears of it once. */
const notifiedTokens = new Set<string>();

/** Answers whether the user is still to be told that this session is over. */
export function claimInvalidSessionNotification(token?: string): boolean {
  if (!token || notifiedTokens.has(token)) return false;
  notifiedTokens.add(token);
  return true;
}

/** Signs the user out and leads to the login. Gives the failure for the caller of the refused request. */
export async function handleInvalidSession(
  user: RequestUser,
  refused: { url: string; headers: Record<string, string>; data: JsonRecord },
): Promise<RequestFailure> {
  const { url, headers, data } = refused;
  const token = headers['Session-Token'];
  const handled = { handledInvalidSession: true } as const;

  const hasNewSession = () => Boolean(user.session_token) && user.session_token !== token;
  if (hasNewSession()) return new RequestFailure(401, data, handled);

  const isFirst = claimInvalidSessionNotification(token);
  const invalidationReason = isFirst
    ? await resolveSessionInvalidationReason({
        response: data,
        requestURL: url,
        casBaseURL: config.server.base_cas_url,
        casProfileURL: config.server.me,
        headers,
      })
    : undefined;
  // The reason can take long enough to sign in again.
  if (hasNewSession()) return new RequestFailure(401, data, handled);
  // Whatever the phone failed to remove, the session is over and the user must get to the login.
  await user.clearAuth().catch((error) => appTracker.captureException(error));
  if (isFirst) {
    Alerts.InvalidSession.show(
      (contactSupport) => accountEnvironment().resetToLogin(contactSupport === true),
      invalidationReason,
    );
  }
  return new RequestFailure(401, data, { ...handled, invalidationReason });
}
