/** What a request without network fails with. Every platform has words of its own; the app looks for these. */
export const requestFailed = (cause?: unknown): Error => new TypeError('Network request failed', { cause });

const isAborted = (error: unknown) => error instanceof Error && error.name === 'AbortError';

/** A request that the app itself stopped is no failure of the network. */
export const toRequestError = (error: unknown): unknown => (isAborted(error) ? error : requestFailed(error));
