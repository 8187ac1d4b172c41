import { waitAtMost } from '@/lib/waitAtMost';
import { requestFailed } from './requestError';

/** A service that says nothing for so long won't say anything any more. */
export const longestSilenceMs = 60_000;

/** What came while the app slept is handed over after it wakes, when the time may be over already. */
const lastCallMs = 1000;

/** Fails as without a network when it takes longer. */
export async function inTime<Part>(ms: number, part: Promise<Part>): Promise<Part> {
  const received = (await waitAtMost(ms - lastCallMs, part)) ?? (await waitAtMost(lastCallMs, part));
  if (received === undefined) throw requestFailed();
  return received;
}
