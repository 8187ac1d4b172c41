import { phoneState } from './bench/phoneState';
import { requestFailed, toRequestError } from './requestError';

/** A redirect would take the session along to whatever host it names. */
function mayFollow(init?: RequestInit): boolean {
  const headers = new Headers(init?.headers);
  return !headers.get('Session-Token') && !headers.get('x-session-token');
}

/** The one HTTP call of the app. A request that holds the user's session fails when it is redirected. */
export const fetch: typeof globalThis.fetch = async (input, init) => {
  if (phoneState.get().network === 'none') throw requestFailed();
  try {
    return await globalThis.fetch(input, mayFollow(init) ? init : { ...init, redirect: 'error' });
  } catch (error) {
    // On phones a stopped request fails like any other.
    throw init?.signal?.aborted ? error : toRequestError(error);
  }
};
