/*
 * Checks the figures of empty, unscanned and partly scanned sessions, and the rounding of minutes.
 */
import { sessionFigures } from './sessionFigures';
import type { TileVerificationSession } from './TileVerificationSession';

/**
 * Fills in only the fields that sessionFigures reads; the cast covers the others.
 */
const session = (...differences: (number | undefined)[]) =>
  ({
    session_start: '2026-01-01T08:00:00.000Z',
    data: differences.map((delta_e) => ({ delta_e })),
  }) as TileVerificationSession;

it.each([
  ['no tiles', session(), [0, undefined, undefined, 0]],
  ['no scan yet', session(undefined, undefined), [0, undefined, undefined, 0]],
  [
    'a tile without any difference',
    session(0, undefined, 0.1, 0.25, undefined, undefined, undefined),
    [0.117, 0.25, 0, 43],
  ],
])('%s', (_, { data, session_start }, expected) => {
  // The time of 0 affects only minutes, which isn't compared here.
  const { average, max, min, completePercent } = sessionFigures({ ...session(), data, session_start }, 0);
  expect([average, max, min, completePercent]).toEqual(expected);
});

it('rounds the duration to minutes', () => {
  const minutesAfter = (seconds: number) =>
    sessionFigures(session(), Date.parse('2026-01-01T08:00:00.000Z') + 1000 * seconds).minutes;
  // 89 seconds are 1.48 minutes and round to 1; 90 are 1.5, a half, which Math.round takes up to
  // 2.
  expect([89, 90].map(minutesAfter)).toEqual([1, 2]);
});
