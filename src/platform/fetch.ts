import { phoneState } from './bench/phoneState';
import { requestFailed, toRequestError } from './requestError';

/** The one HTTP call of the app. */
export const fetch: typeof globalThis.fetch = async (input, init) => {
  if (phoneState.get().network === 'none') throw requestFailed();
  try {
    return await globalThis.fetch(input, init);
  } catch (error) {
    // On phones a stopped request fails like any other.
    throw init?.signal?.aborted ? error : toRequestError(error);
  }
};
