import { requestFailed } from './requestError';
import { waitAtMost } from './waitAtMost';

/** A service that says nothing for so long won't say anything any more. */
export const longestSilenceMs = 60_000;

/** Fails as without a network when it takes longer. */
export async function inTime<Part>(ms: number, part: Promise<Part>): Promise<Part> {
  const received = await waitAtMost(ms, part);
  if (received === undefined) throw requestFailed();
  return received;
}
