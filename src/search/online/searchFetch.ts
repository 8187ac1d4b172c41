import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { fetch } from '@/platform/fetch';
import { longestSearchMs } from '../answerInTime';

const profileRequests = new Map<string, Promise<unknown>>();

/** The account service decides whether a session has ended; several refusals at once ask it once. */
function checkSession(token: string): Promise<unknown> {
  const running = profileRequests.get(token);
  if (running) return running;
  const request = CurrentUser.fetchHelper
    .get(config.server.me, { limitMs: longestSearchMs })
    .catch(() => undefined)
    .finally(() => profileRequests.delete(token));
  profileRequests.set(token, request);
  return request;
}

/** Asks the search service in the name of a session. A refused request also finds out whether the session lives. */
export const searchFetch =
  (sessionToken?: string): typeof fetch =>
  async (input, init) => {
    const answer = await fetch(input, init);
    if (answer.status === 401 && sessionToken && sessionToken === CurrentUser.session_token) {
      await checkSession(sessionToken);
    }
    return answer;
  };
