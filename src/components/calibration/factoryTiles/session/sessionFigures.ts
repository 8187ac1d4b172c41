/*
 * Works out the summary of a session from its data and a given time, without reading the clock
 * itself.
 */
import { roundToThousandths } from './roundToThousandths';
import type { TileVerificationSession } from './TileVerificationSession';

/** How far the session has come, and how far off the instrument is. */
export function sessionFigures({ data, session_start }: TileVerificationSession, now: number) {
  // An empty array adds nothing, so unscanned tiles drop out, while a difference of 0 stays
  // because ?? replaces only null and undefined. Of seven tiles with 0, 0.1 and 0.25 on three, the
  // average is 0.35 / 3 = 0.117 and 43% are complete.
  const differences = data.flatMap(({ delta_e }) => delta_e ?? []);
  const sum = differences.reduce((total, difference) => total + difference, 0);
  // Keeps 0 / 0 from giving NaN, and Math.max of nothing from giving -Infinity.
  const hasAny = differences.length > 0;
  return {
    average: hasAny ? roundToThousandths(sum / differences.length) : 0,
    max: hasAny ? Math.max(...differences) : undefined,
    min: hasAny ? Math.min(...differences) : undefined,
    completePercent: data.length > 0 ? Math.round((100 * differences.length) / data.length) : 0,
    minutes: Math.round((now - Date.parse(session_start)) / 60_000),
  };
}
