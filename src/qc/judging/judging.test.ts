/*
 * Tests the judging of run steps, from scans to classified and stored results. `measured` makes a
 * run step of samples, tolerances and a standard, and `judge` takes it through the context and
 * `toleranceResults`. The entries `centroid` and `max` share their limits and differ in the
 * statistic, so one set of samples shows both readings side by side. Further tests cover limits,
 * decimals, gloss and fingerprints, and the last one follows stored results through
 * `retrieveOrCalcAndStoreStats` with a mocked store.
 */
import type { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { QCJob } from '../records/QCJob';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { QCJobStep } from '../records/QCJobStep';
import { QCResultType } from '../records/QCResultType';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { greyScan as scan } from '../testing/qcSamples';
import { limitsAsJudged } from './asJudged';
import { classify, worstResult } from './classify';
import { evaluateToleranceEntry, toleranceResults } from './evaluateTolerances';
import { judgedDecimals } from './judgedDecimals';
import { retrieveOrCalcAndStoreStats } from './judgeRunStep';
import { statsSettingsFingerprint } from './RunStepStats';
import {
  buildPerSampleEvalContext,
  buildToleranceEvalContext,
  resolveRunStepEvalBase,
} from './toleranceContexts';

beforeAll(() => provideTestEnvironment());

const { Pass, Warn, Fail, Incomplete } = QCResultType;
const job = new QCJob().with({ measurementMode: 'SCI' });
const limits = { warn: 1.5, fail: 2.25 };
const centroid: ToleranceEntry = {
  id: 'mean',
  kind: 'deltaE',
  metric: 'de_2000',
  stat: 'centroid',
  ...limits,
};
/**
 * The spread comes first, so that the new id and statistic replace those of `centroid`.
 */
const max: ToleranceEntry = { ...centroid, id: 'worst', stat: 'max' };

/**
 * A sample of null stands for a scan still to be made. The standard is scanned three times alike,
 * so its mean gloss equals that of the one scan passed in.
 */
function measured(samples: (ColorReading | null)[], tolerances: ToleranceEntry[], standard = scan(0.2)) {
  const part = new QCJobStep();
  part.colorStandardScans = [standard, standard, standard];
  part.settings = { ...QCJobStep.DefaultSettings, tolerances };
  return QCJobRunStep.create(job.uuid, 'run', part).with({ colorSampleScans: samples });
}

const judge = (runStep: QCJobRunStep) =>
  toleranceResults(runStep.settings.tolerances, buildToleranceEvalContext(runStep, job));

// Columns are the reflectances, the expected average and worst difference, and the result by
// average alone. In the second row the average of 1.8 lies between 1.5 and 2.25 and warns,
// although the worst sample, at 3.14, is beyond the limit for failing.
it.each([
  [[0.21, 0.21, 0.21], 1.09, 1.09, Pass],
  [[0.21, 0.21, 0.23], 1.8, 3.14, Warn],
  [[0.23, 0.23, 0.23], 3.14, 3.14, Fail],
])('judges samples of %j by their average', (reflectances, average, worst, expected) => {
  const samples = reflectances.map((reflectance) => scan(reflectance));
  const { entries } = judge(measured(samples, [centroid, max]));
  expect(entries[0].value).toBeCloseTo(average, 2);
  expect(entries[1].value).toBeCloseTo(worst, 2);
  expect(judge(measured(samples, [centroid])).resultType).toBe(expected);
});

it('holds samples against a paint under the only conditions that its library knows', () => {
  const part = new QCJobStep();
  // The library colour carries a single Lab value, under D50 and the two-degree observer, so an
  // entry that asks for illuminant A can't be served as asked.
  part.colorStandardProduct = Product.fromJSON({
    colors: [{ mcs: [{ batch: 'bx1-2', lab: scan(0.2).labColor('D50', 'TWO_DEGREE') }] }],
  });
  part.settings = {
    ...QCJobStep.DefaultSettings,
    tolerances: [centroid, { ...centroid, id: 'A', illuminant: 'A' }],
  };
  const runStep = QCJobRunStep.create(job.uuid, 'run', part);
  const d50 = { illuminant: 'D50', observer: 'TWO_DEGREE' };
  expect(limitsAsJudged(runStep, job)).toMatchObject([d50, d50]);
  const { entries } = judge(runStep.with({ colorSampleScans: [scan(0.2), scan(0.2), scan(0.2)] }));
  // The samples have the reflectance from which the paint's Lab value was made, hence a difference
  // near 0. Both entries must report the conditions that stood in.
  expect(entries).toMatchObject(Array(2).fill({ value: expect.closeTo(0), conditions: d50 }));
});

it('leaves a value on its limit where it is, and results that are missing out', () => {
  // The gloss of 43, 44 and 44 against 38, 39 and 39.
  const values = [5.000000000000003, 10, 10.0001];
  expect(values.map((value) => classify(value, 5, 10))).toEqual([Pass, Warn, Fail]);
  // A failure outweighs results that are missing. Where there is nothing but missing results, or
  // no result at all, the outcome is "Incomplete".
  expect([worstResult([Warn, Incomplete, Fail]), worstResult([Incomplete]), worstResult([])]).toEqual([
    Fail,
    Incomplete,
    Incomplete,
  ]);
});

// Two decimals are the usual number here. 1.0004 reads as 1 with two or three decimals, which
// wouldn't be above a limit of 1, so it takes four. 1.006 would round to 1.01 and seem to have
// crossed 1.007, so it takes three.
it.each([
  ['usual', 1.5, { warn: 1, fail: 2 }, 2],
  ['above the higher limit', 1.004, { warn: 0.5, fail: 1 }, 3],
  ['above the lower limit', 1.0004, { warn: 1, fail: 2 }, 4],
  ['between limits that lie close', 1.002, { warn: 1.001, fail: 1.004 }, 3],
  ['below a limit of more decimals', 1.006, { warn: 1.007, fail: 2 }, 3],
  ['above none', 0.004, { warn: 0, fail: 0 }, 3],
])('writes a value %s so that it reads as it is judged', (_, value, limits, decimals) =>
  expect(judgedDecimals(value, limits, 2)).toBe(decimals),
);

it('judges gloss in whole units, on average and at worst', () => {
  const gloss: ToleranceEntry[] = [
    { id: 'mean', kind: 'gloss', stat: 'centroid', warn: 5, fail: 10 },
    { id: 'worst', kind: 'gloss', stat: 'max', warn: 7, fail: 15 },
  ];
  // Against a standard of 40 units the samples lie 2, 4 and 9 off. Their mean of 5 is on its limit
  // and passes, the worst of 9 is above 7 and warns, and the warning decides the overall result.
  const samples = [0.42, 0.44, 0.49].map((value) => scan(0.2, value));
  expect(judge(measured(samples, gloss, scan(0.2, 0.4)))).toEqual({
    entries: [
      { id: 'mean', value: 5, result: Pass },
      { id: 'worst', value: 9, result: Warn },
    ],
    resultType: Warn,
  });
  // The default standard is made without gloss, so there is no target to compare with.
  expect(judge(measured(samples, gloss)).resultType).toBe(Incomplete);
});

it('judges a single scan as average and worst at once', () => {
  const runStep = measured([scan(0.21), scan(0.23)], [centroid, max]);
  // The context is built of the scan passed in, not of the samples in the run step. If the sample
  // of 0.21 took part, the average would fall below 3.14 and differ from the worst.
  const context = buildPerSampleEvalContext(runStep, job, scan(0.23), resolveRunStepEvalBase(runStep));
  const values = [centroid, max].map((entry) => evaluateToleranceEntry(entry, context).value);
  expect(values).toEqual([expect.closeTo(3.14, 2), values[0]]);
});

describe('the fingerprint of a limit', () => {
  const fingerprintOf = (entry: object) => {
    const settings = {
      ...QCJobStep.DefaultSettings,
      tolerances: [{ ...limits, ...entry } as ToleranceEntry],
    };
    // The fourth item of the fingerprint lists the tolerances, of which there is one here.
    return JSON.parse(statsSettingsFingerprint(settings, null))[3][0];
  };
  const worst = { id: 'x', stat: 'max' };

  // Pins the exact layout: kind, metric or channel, statistic, both limits, then the optional
  // fields with null where they are absent. If the layout shifted, fingerprints stored earlier
  // would no longer match, and those results would be calculated anew.
  it.each([
    [{ kind: 'deltaE', metric: 'de_76', illuminant: 'A' }, 'de_76', ['A', null, null, null, null]],
    [{ kind: 'component', channel: 'L' }, 'L', [null, null, null, null, 'lab']],
    [{ kind: 'cmyk', channel: 'K', profileId: 'p', intent: 'i' }, 'K', [null, null, 'p', 'i', null]],
    [{ kind: 'gloss' }, null, [null, null, null, null, null]],
  ])('of %j is that of stored results', (entry, measure, rest) => {
    expect(fingerprintOf({ ...worst, ...entry })).toEqual([entry.kind, measure, 'max', 1.5, 2.25, ...rest]);
  });

  // The three entries differ in nothing but `angle` or `space`, fields that this kind doesn't
  // share with the known ones. Were such a field left out of the fingerprint, two texts would
  // coincide and the set would shrink.
  it('covers whatever a newer kind brings', () => {
    const haze = { ...worst, kind: 'haze', channel: 'C', angle: 20 };
    const fingerprints = [haze, { ...haze, angle: 60 }, { ...haze, space: 'lab' }].map(fingerprintOf);
    expect(new Set(fingerprints.map(String)).size).toBe(3);
  });
});

it('stores results of complete samples, and uses them until scans or limits change', () => {
  // The mock has to return a promise, because the caller attaches a `catch` to it.
  const store = { updateJobRunStepStats: jest.fn(async () => {}) };
  const stats = (runStep: QCJobRunStep) => retrieveOrCalcAndStoreStats(store, runStep, job);
  const samples = [scan(0.21), scan(0.21), scan(0.21)];
  // With one scan outstanding, results are calculated but not handed to the store.
  stats(measured([...samples.slice(1), null], [centroid]));
  expect(store.updateJobRunStepStats).not.toHaveBeenCalled();

  const runStep = measured(samples, [centroid]);
  stats(runStep);
  // Storing also writes the text onto the run step itself, which is where it is read from here.
  const text = JSON.parse(runStep._statsJSON);
  expect(text).toMatchObject({ version: 8, toleranceResultType: Pass, maxDelta: expect.closeTo(1.09, 2) });
  // The copy carries the stored text along. That the store was called just once shows that the
  // results were read and not calculated again.
  expect(stats(runStep.with({}))).toEqual(text);
  expect(store.updateJobRunStepStats).toHaveBeenCalledTimes(1);
  // The copy keeps the old results while its limits change, so the fingerprint of the settings no
  // longer fits. The average of 1.09 passed at 1.5 and warns at 1.
  const stricter = { ...runStep.settings, tolerances: [{ ...centroid, warn: 1 }] };
  expect(stats(runStep.with({ _settingsJSON: JSON.stringify(stricter) })).toleranceResultType).toBe(Warn);
  expect(
    stats(runStep.with({ colorSampleScans: [scan(0.3), scan(0.3), scan(0.3)] })).toleranceResultType,
  ).toBe(Fail);
});
