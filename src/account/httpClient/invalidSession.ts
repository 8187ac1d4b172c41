import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import type { JsonRecord } from '@/lib/json';
import { config } from '../config';
import type { Session } from '../currentSession';
import { accountEnvironment } from '../environment';
import { resolveSessionInvalidationReason } from './invalidationReason';
import { RequestFailure } from './RequestFailure';
import type { RequestUser } from './requestHeaders';

interface RefusedRequest {
  /** In which it was sent. */
  session: Session;
  url: string;
  headers: Record<string, string>;
  /** Body of the answer. */
  data: JsonRecord;
}

/** Signs the user out and leads to the login. Gives the reason when there is one. */
async function endSession(user: RequestUser, { session, url, headers, data }: RefusedRequest) {
  const wasSignedIn = Boolean(headers['Session-Token']);
  const reason = wasSignedIn
    ? await resolveSessionInvalidationReason({
        response: data,
        requestURL: url,
        casBaseURL: config.server.base_cas_url,
        casProfileURL: config.server.me,
        headers,
      })
    : undefined;
  if (!session.isCurrent()) return undefined;
  // Whatever the phone failed to remove, the session is over and the user must get to the login.
  await user.clearAuth().catch((error) => appTracker.captureException(error));
  if (wasSignedIn) {
    Alerts.InvalidSession.show(
      (contactSupport) => accountEnvironment().resetToLogin(contactSupport === true),
      reason,
    );
  }
  return reason;
}

/** Many requests fail together when a session ends: the first ends it on this phone, the others wait for that. */
const endings = new WeakMap<Session, Promise<string | undefined>>();

/** Gives the failure for the caller of the refused request. */
export async function handleInvalidSession(
  user: RequestUser,
  refused: RefusedRequest,
): Promise<RequestFailure> {
  const { session, data } = refused;
  if (session.isCurrent() && !endings.has(session)) endings.set(session, endSession(user, refused));
  const invalidationReason = await endings.get(session);
  return new RequestFailure(401, data, { handledInvalidSession: true, invalidationReason });
}
