/*
 * Checks which ranges usefulRanges offers for runs of given ages in days, where undefined stands
 * for a run without a completion time.
 */
import { QCJobRun } from '../records/QCJobRun';
import { usefulRanges } from './DataRange';

const day = 24 * 3_600_000;
const finished = (...daysAgo: (number | undefined)[]) =>
  daysAgo.map((days) =>
    new QCJobRun().with({ locallyCompletedAt: days === undefined ? undefined : Date.now() - days * day }),
  );

// With ages 2, 90 and 90, 1D is empty and 6M holds all three, so both drop out; 5D and 1M hold
// one.
it.each([
  ['no run', finished(), []],
  ['a single run', finished(0), []],
  ['15 runs of today', finished(...Array(15).fill(0)), ['last 10', 'max']],
  ['runs of different age', finished(2, 90, 90), ['max', '5D', '1M']],
  ['a run without a day', finished(0, undefined), ['max', '1D', '5D', '1M', '6M', '1Y']],
])('offers only ranges that show something else than all: %s', (_, runs, expected) => {
  expect(usefulRanges(runs).map(({ shortTitle }) => shortTitle)).toEqual(expected);
});
