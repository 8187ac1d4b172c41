/*
 * Runs standardScanData on made-up grey scans and compares its differences, labels and gloss
 * figures with fixed numbers. The helpers build a job and a part under the same illuminant and
 * observer, so that a test varies just the scans, the standard or the color format. The last table
 * checks glossStripWindow, which needs no scans.
 */
import type { ColorFormat } from '@/color/readout/colorFormats';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { QCJob } from '../records/QCJob';
import { QCJobStep } from '../records/QCJobStep';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { greyScan } from '../testing/qcSamples';
import { glossStripWindow } from './glossStripWindow';
import { standardScanData } from './standardScanData';

beforeAll(() => provideTestEnvironment());

const conditions = { illuminant: 'D65', observer: 'TEN_DEGREE' };
const jobIn = (colorFormat: ColorFormat) =>
  new QCJob().with({
    measurementMode: 'SCI',
    settings: { colorFormat, cmykProfile: null, cmykIntent: null, ...conditions },
  });
const part = (tolerances: ToleranceEntry[] = []) =>
  new QCJobStep().with({ settings: { ...QCJobStep.DefaultSettings, ...conditions, tolerances } });
/**
 * A missing value turns into NaN here, so it can't pass for an expected number.
 */
const rounded = (values: (number | undefined)[], decimals = 2) =>
  values.map((value) => Number(value?.toFixed(decimals)));

it('holds scans against their own average until there is a standard', () => {
  const scans = [0.2, 0.2, 0.23].map((reflectance) => greyScan(reflectance));
  const own = standardScanData({ scans, jobStep: part(), job: jobIn('lab') });
  expect(rounded(own.rows.map(({ deltaToCentroid }) => deltaToCentroid))).toEqual([1.09, 1.09, 2.04]);
  expect(own.deltaData?.map(({ x }) => x)).toEqual([1, 2, 3]);

  // With a standard of 0.2 the two equal scans differ by 0, where they lay 1.09 from the average.
  // The centroid curve then starts at 0.2, the standard's own reflectance, and not at the 0.21 of
  // the average.
  const standard = greyScan(0.2);
  const given = standardScanData({ scans, standard, jobStep: part(), job: jobIn('lab') });
  expect(rounded(given.dL_dC_data.map(({ y }) => y))).toEqual([0, 0, 3.24]);
  expect(given.centroidCurveData?.[0]).toEqual({ x: 400, y: 0.2 });
});

// CMYK has no chart space of its own: its differences are taken in CIE Lab, and the labels fall
// back to L, a and b.
it.each([
  ['oklch', { space: 'oklab', unit: 0.01, labels: ['L', 'C', 'h'], difference: 0.0279 }],
  ['cmyk', { space: 'cie', unit: 1, labels: ['L', 'a', 'b'], difference: 3.1358 }],
] as const)('reads colors for a job in %s', (format, expected) => {
  const data = standardScanData({
    scans: [greyScan(0.23)],
    standard: greyScan(0.2),
    jobStep: part(),
    job: jobIn(format),
  });
  const { space, unit, scanChannelLabels: labels } = data;
  const [difference] = rounded(data.deltaData?.map(({ y }) => y) ?? [], 4);
  expect({ space, unit, labels, difference }).toEqual(expected);
});

it('counts gloss as complete only when every scan has it', () => {
  const scans = [greyScan(0.2, 0.62), greyScan(0.2, 0.57)];
  const jobStep = part();
  const whole = standardScanData({ scans, jobStep, glossTargetGU: 60 });
  // Differences carry no sign: 62 and 57 against a target of 60 give 2 and 3.
  expect(whole.glossDeltaData.map(({ y }) => y)).toEqual([2, 3]);
  expect(whole).toMatchObject({ hasGloss: true, hasGlossDelta: true, glossRange: 5, glossDeltaMean: 2.5 });
  // A scan without gloss clears both flags but doesn't pull the mean down: (62 + 57) / 2 = 59.5.
  const partial = standardScanData({ scans: [...scans, greyScan(0.2)], jobStep });
  expect(partial).toMatchObject({ hasGloss: false, hasGlossDelta: false, glossMean: 59.5 });
});

it('has nothing to say about no scans', () => {
  const data = standardScanData({ scans: [], jobStep: part() });
  expect(data).toMatchObject({ rows: [], deltaData: undefined, hasGloss: false, glossMean: 0 });
});

const gloss = (warn: number, fail: number): ToleranceEntry[] => [
  { kind: 'gloss', stat: 'centroid', warn, fail },
];

// Band starts are the target minus and plus its limits, after the start of the window: 95 with 2
// and 4 gives 91, 93, 97 and 99.
it.each([
  ['is moved at the end of the scale', 95, gloss(2, 4), [88, 100], [88, 91, 93, 97, 99]],
  ['is moved at its start', 2, [], [0, 10], []],
  ['is the whole scale for wide limits', 50, gloss(20, 40), [0, 100], [0, 10, 30, 70, 90]],
  ['leaves out bands beyond its ends', 2, gloss(3, 4), [0, 12], [0, 5, 6]],
])('a gloss window %s', (_, target, entries, ends, bandStarts) => {
  const { min, max, bands } = glossStripWindow({ target, entries });
  expect([min, max]).toEqual(ends);
  expect(bands.map((band) => band.min)).toEqual(bandStarts);
});
