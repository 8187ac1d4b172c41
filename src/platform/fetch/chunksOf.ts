import { inTime, longestSilenceMs } from './inTime';
import { toRequestError } from './requestError';

/** The body of an answer while it arrives. Fails when the server ends it too early, or sends nothing any more. */
export async function* chunksOf({ body }: Response): AsyncGenerator<Uint8Array> {
  const reader = body?.getReader();
  const next = () =>
    reader &&
    inTime(longestSilenceMs, reader.read()).catch((error: unknown) => {
      throw toRequestError(error);
    });
  for (let part = await next(); part && !part.done; part = await next()) yield part.value;
}
