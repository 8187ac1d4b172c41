/*
 * Checks how a run is judged against the limits a part has now, once scan by scan with
 * `runDetailPart` and once as a whole with `partSquares`. The first works from scans, the second
 * from outlines with stored results, so the second half needs no colours.
 */
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import type { RunStepOutline } from '../records/outlines';
import { QCJob } from '../records/QCJob';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { QCJobStep } from '../records/QCJobStep';
import { QCResultType } from '../records/QCResultType';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { greyScan } from '../testing/qcSamples';
import type { AnalysedPart } from './JobAnalysis';
import { partSquares } from './partSquares';
import { runDetailPart } from './runDetailPart';

beforeAll(() => provideTestEnvironment());

const { Pass, Warn, Fail, Incomplete } = QCResultType;
const deltaE: ToleranceEntry = {
  id: 'de',
  kind: 'deltaE',
  metric: 'de_2000',
  stat: 'centroid',
  warn: 1.5,
  fail: 2.25,
};
const worst: ToleranceEntry = { ...deltaE, id: 'max', stat: 'max' };
const settingsOf = (...tolerances: ToleranceEntry[]) => ({ ...QCJobStep.DefaultSettings, tolerances });

it('judges each scan of a run alone, by the limits that the part has now', () => {
  const part = new QCJobStep().with({ settings: settingsOf(deltaE), colorStandardScans: [greyScan(0.2)] });
  // The empty slot in the middle must vanish: three slots give two results.
  const colorSampleScans = [greyScan(0.21), null, greyScan(0.23)];
  const runStep = QCJobRunStep.create('job', 'run', part).with({ colorSampleScans });
  const laxer = part.with({ settings: settingsOf({ ...deltaE, fail: 4 }) });
  const job = new QCJob().with({ measurementMode: 'SCI' });
  expect(runDetailPart(part, runStep, job).scans).toEqual([Pass, Fail]);
  // The run step was created from the stricter part, yet the limits come from the part passed in.
  // The second scan lies above 2.25 but below 4, so it turns from Fail to Warn.
  expect(runDetailPart(laxer, runStep, job).scans).toEqual([Pass, Warn]);
});

describe('a part of a run in the history', () => {
  // The spaces around the name are there to be trimmed, and the part has one limit where the
  // outline below still has two.
  const part = { uuid: 'part', name: ' Door ', settings: settingsOf(deltaE) } as AnalysedPart;
  const outline = (changes: Partial<RunStepOutline>) =>
    ({
      jobStepUUID: 'part',
      settings: settingsOf(deltaE, worst),
      hasAllScans: true,
      ...changes,
    }) as RunStepOutline;
  // `max` is listed before `de` to show that the order comes from sorting the limits. The overall
  // Fail must not leak into a square, whose result is the worst of the limits it shows.
  const stats = {
    centroidDelta: 1,
    allDeltas: [],
    maxDelta: 3,
    toleranceResultType: Fail,
    entries: [
      { id: 'max', value: 3, result: Fail },
      { id: 'de', value: 1, result: Pass },
    ],
  };

  // With the `max` limit gone from the part, its Fail no longer counts and the square passes. An
  // unknown part uuid falls back on the outline's own two limits and a numbered name. Missing
  // scans give a null value for each limit, whereas complete but unjudged ones give no entries.
  it.each<[string, Partial<RunStepOutline>, string, QCResultType | undefined, (number | null)[]]>([
    ['counts only the limits that the part still has', { stats }, 'Door', Pass, [1]],
    ['keeps its own limits when the part is gone', { stats, jobStepUUID: 'x' }, 'Part 1', Fail, [1, 3]],
    ['has no result before it is judged', {}, 'Door', undefined, []],
    ['is incomplete while scans are missing', { hasAllScans: false }, 'Door', Incomplete, [null]],
  ])('%s', (_, changes, name, result, values) => {
    const [square] = partSquares([outline(changes)], [part]);
    expect([square.name, square.result]).toEqual([name, result]);
    expect(square.entries.map(({ value }) => value)).toEqual(values);
  });
});
