/*
 * Checks the trend charts from the choice of runs to the hiding of charts. Runs and measurements
 * are tied by ids such as "run 3", which both helpers spell alike. Separate tables cover the
 * height of a drift chart and the reading of stored keys.
 */
import type { RunStepOutline } from '../records/outlines';
import { QCJobRun, QCJobRunStatus } from '../records/QCJobRun';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { DataRanges } from './DataRange';
import { driftLevels } from './driftLevels';
import { runStepsOfPart, toleranceCharts } from './toleranceCharts';
import { partitionTrendCharts, readHiddenKeys } from './trendChartKeys';
import { trendRuns } from './trendRuns';

const run = (runNumber: number, status = QCJobRunStatus.Complete) =>
  new QCJobRun().with({ uuid: `run ${runNumber}`, runNumber, status });
const limit = (id: string, stat: 'centroid' | 'max'): ToleranceEntry => ({
  id,
  stat,
  kind: 'deltaE',
  metric: 'de_2000',
  warn: 1.5,
  fail: 2.25,
});
const measured = (runNumber: number, id: string, value: number | null, part = 'A') =>
  ({
    jobRunUUID: `run ${runNumber}`,
    jobStepUUID: part,
    stats: { entries: [{ id, value }] },
  }) as RunStepOutline;

it('follows each limit of a part over the finished runs of a range', () => {
  const newestFirst = [
    run(13, QCJobRunStatus.InProgress),
    ...Array.from({ length: 12 }, (_, i) => run(12 - i)),
  ];
  // Twelve runs are complete, and the range keeps the newest ten of them, 3 to 12. That leaves out
  // the value of run 2, as well as run 13, which is still in progress.
  const runs = trendRuns(newestFirst, DataRanges.byNumber[0]);
  // Of two entries for run 3 the later one counts, so its value is 1. Null makes no point, but 0
  // does, and run 6 belongs to another part. Run 5 therefore has index 1, right after run 3.
  const runSteps = [
    measured(2, 'x', 9),
    measured(3, 'x', 8),
    measured(3, 'x', 1),
    measured(4, 'x', null),
    measured(5, 'x', 0),
    measured(6, 'x', 7, 'B'),
    measured(13, 'x', 9),
  ];
  const charts = toleranceCharts(
    [limit('y', 'max'), limit('x', 'centroid')],
    runs,
    runStepsOfPart(runSteps, 'A'),
  );
  expect(charts.map(({ entry, data }) => [entry.id, data.map(({ x, y, xIndex }) => [x, y, xIndex])])).toEqual(
    [
      [
        'x',
        [
          ['3', 1, 0],
          ['5', 0, 1],
        ],
      ],
      ['y', []],
    ],
  );
});

it.each([
  ['the fail limit', [1, 1.2, 1.4], 2, { mean: 1.2, top: 3.3125 }],
  ['the reach of normal scatter', [1, 3], 2, { mean: 2, controlLimit: 5, top: 6.75 }],
  ['one value', [4], 2, { mean: 4, controlLimit: undefined, top: 5.5 }],
  ['one OKLab value', [0.04], 4, { mean: 0.04, controlLimit: undefined, top: 2.8175 }],
])('makes room for %s', (_, values, digits, expected) => {
  const levels = driftLevels(values, 2.25, digits);
  expect(levels.top).toBeCloseTo(expected.top);
  expect(levels.mean).toBeCloseTo(expected.mean);
  // The first case names no control limit and skips this check; an explicit undefined is compared.
  if ('controlLimit' in expected) expect(levels.controlLimit).toBe(expected.controlLimit);
});

// When all is zero, 1 or 0.01 stands in for the highest value: 1.25 × 1 + 0.5 = 1.75.
it.each([
  [2, 1.75],
  [4, 0.0175],
])('has a height without any differences, with %s decimals', (digits, top) =>
  expect(driftLevels([0, 0], 0, digits).top).toBeCloseTo(top),
);

it('hides a chart of one part alone', () => {
  const charts = [{ entry: limit('x', 'centroid') }, { entry: limit('y', 'max') }];
  expect(partitionTrendCharts(charts, 'A', ['A|y', 'B|x'])).toEqual({
    visible: [charts[0]],
    hidden: [charts[1]],
  });
});

// Entries that aren't strings are dropped one by one, while a wrong shape or broken JSON yields an
// empty list.
it.each([
  ['["A|x", 5, "A|y"]', ['A|x', 'A|y']],
  ['{"A|x": 1}', []],
  ['[', []],
  [null, []],
])('reads %s as hidden charts', (stored, keys) => expect(readHiddenKeys(stored)).toEqual(keys));
