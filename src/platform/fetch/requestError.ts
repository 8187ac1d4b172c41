class UnansweredRequest extends TypeError {}

/** What a request without network fails with. Every platform has words of its own; the app looks for these. */
export const requestFailed = (cause?: unknown): Error =>
  new UnansweredRequest('Network request failed', { cause });

/** No answer came, or only a part of it, or one from somebody else, such as the log-in page of a network. */
export const isUnanswered = (error: unknown): boolean => error instanceof UnansweredRequest;

const isAborted = (error: unknown) => error instanceof Error && error.name === 'AbortError';

/** A request that the app itself stopped is no failure of the network. */
export const toRequestError = (error: unknown): unknown => (isAborted(error) ? error : requestFailed(error));
