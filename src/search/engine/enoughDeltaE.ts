import type { Match } from './ranking.types';

const step = 0.25;
const stepCount = 40;

/**
 * A difference within which `count` matches lie; infinite when there are fewer. Near common colours are thousands
 * of matches, and most of what they cost can be left out with it.
 */
export function enoughDeltaE(matches: readonly Match[], count: number): number {
  const within = new Uint32Array(stepCount);
  // Places behind the end count for nothing.
  for (const { deltaE } of matches) within[Math.floor(deltaE / step)]++;
  let sum = 0;
  const place = within.findIndex((more) => {
    sum += more;
    return sum >= count;
  });
  return place < 0 ? Number.POSITIVE_INFINITY : (place + 1) * step;
}
