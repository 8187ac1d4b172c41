import { waitAtMost } from '@/lib/waitAtMost';
import { SearchError } from './SearchError';

/** Nobody waits longer for colours; "Retry" asks again. */
export const longestSearchMs = 30_000;

/** Fails when a library doesn't answer. */
export async function answerInTime<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const inTime = await waitAtMost(longestSearchMs, answer);
  if (inTime === undefined) throw new SearchError('no_answer');
  return inTime;
}
