import { phoneState } from './bench/phoneState';

const isAborted = (error: unknown) => error instanceof Error && error.name === 'AbortError';

/** The one HTTP call of the app. Without a network it fails the same way everywhere; browsers differ by themselves. */
export const fetch: typeof globalThis.fetch = async (input, init) => {
  if (phoneState.get().network === 'none') throw new TypeError('Network request failed');
  try {
    return await globalThis.fetch(input, init);
  } catch (error) {
    throw isAborted(error) ? error : new TypeError('Network request failed', { cause: error });
  }
};
