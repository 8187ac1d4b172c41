/*
 * Follows the drift maps of a part from its limits to the drawing. Handmade limits go through
 * `buildRunCentroidScatter` to show which maps and rings come out, and `partScatter` then places
 * grey scans of known lightness on them. The dots, the reach of the axes and the playback depend
 * on their arguments alone, so they get handmade points and states. Many expected numbers follow
 * from constants in those modules, such as the fade from 0.35 or the least reach of 2.9 units, and
 * must change along with them.
 */
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import type { RunStepOutline } from '../records/outlines';
import { QCJob } from '../records/QCJob';
import { QCJobRun } from '../records/QCJobRun';
import { QCJobStep } from '../records/QCJobStep';
import { QCResultType } from '../records/QCResultType';
import type { ToleranceEntry, ToleranceType } from '../settings/QCJobStepSettings';
import { greyScan } from '../testing/qcSamples';
import { driftMapDots, driftMapReach } from './driftMapPoints';
import { partScatter } from './partScatter';
import { nextPlayback, type Playback, type PlaybackEvent, playbackStepMs } from './playback';
import { buildRunCentroidScatter, type ScatterPoint, scatterGroupSuffix } from './runCentroidScatter';

beforeAll(() => provideTestEnvironment());

type Limit = Pick<ToleranceEntry, 'illuminant' | 'observer'> & { stat?: 'centroid' | 'max' };
/**
 * `limit` is spread after the default `stat`, so a test can turn a limit for averages into one for
 * `max` or give it its own conditions.
 */
const entry = (type: ToleranceType, warn: number, fail: number, limit: Limit = {}): ToleranceEntry => ({
  stat: 'centroid',
  warn,
  fail,
  ...limit,
  ...type,
});
const channel = (name: 'L' | 'a' | 'b' | 'C', space?: 'oklab'): ToleranceType => ({
  kind: 'component',
  channel: name,
  space,
});
const deltaE = (metric: 'de_2000' | 'de_76' | 'de_ok'): ToleranceType => ({ kind: 'deltaE', metric });

/**
 * Without runs or a standard the groups have no points, which leaves their keys, labels and rings
 * to be tested.
 */
const groupsOf = (tolerances: ToleranceEntry[]) =>
  buildRunCentroidScatter({
    tolerances,
    stepIlluminant: 'D65',
    stepObserver: 'TEN_DEGREE',
    runs: [],
    comparedUnder: (wanted) => wanted,
    resolveStandardLab: () => null,
    resolveStandardOKLab: () => null,
  });

it('draws a map for each pair of conditions, and one for OKLab', () => {
  const d50 = { illuminant: 'D50', observer: 'TWO_DEGREE' };
  // The OKLab limit is listed first, yet its map comes last. The fifth entry names D65/10° itself
  // and joins the group of the second, which gets the same pair from the part. Gloss has no
  // viewing conditions and adds no map.
  const groups = groupsOf([
    entry(deltaE('de_ok'), 0.01, 0.02),
    entry(deltaE('de_2000'), 1, 2),
    entry(channel('a'), 1, 2, d50),
    entry(channel('b'), 3, 4, d50),
    entry(deltaE('de_2000'), 1, 2, { illuminant: 'D65', observer: 'TEN_DEGREE', stat: 'max' }),
    entry({ kind: 'gloss' }, 1, 2),
  ]);
  // A ΔE 2000 limit gives no ring in the a/b plane, hence the null, while the limits for a and b
  // together make a rectangle.
  expect(groups.map((group) => [group.key, scatterGroupSuffix(group), group.abRing])).toEqual([
    ['cie|D65|TEN_DEGREE', ' · D65/10°', null],
    ['cie|D50|TWO_DEGREE', ' · D50/2°', { kind: 'rect', xWarn: 1, xFail: 2, yWarn: 3, yFail: 4 }],
    ['oklab', ' · OKLab', { kind: 'circle', warn: 0.01, fail: 0.02 }],
  ]);
});

/**
 * Channel a has a limit of each kind, with the one for averages second, so taking simply the first
 * would show up as 3 and 4. Channel b has one for single scans only, which then has to do.
 */
const aAndB = [
  entry(channel('a'), 3, 4, { stat: 'max' }),
  entry(channel('a'), 1, 2),
  entry(channel('b'), 1.5, 2.5, { stat: 'max' }),
];
it.each([
  [
    'for averages before that for single scans',
    aAndB,
    { kind: 'rect', xWarn: 1, xFail: 2, yWarn: 1.5, yFail: 2.5 },
  ],
  [
    'for ΔE 76 before those for channels',
    [...aAndB, entry(deltaE('de_76'), 2, 3, { stat: 'max' })],
    { kind: 'circle', warn: 2, fail: 3 },
  ],
  ['for one channel not at all', aAndB.slice(0, 2), null],
])('draws the limit %s', (_, tolerances, ring) => expect(groupsOf(tolerances)[0].abRing).toEqual(ring));

it('places the averages of the runs beside the standard', () => {
  const part = new QCJobStep().with({
    colorStandardScans: [greyScan(0.2)],
    settings: {
      ...QCJobStep.DefaultSettings,
      tolerances: [entry(deltaE('de_2000'), 1, 2), entry(deltaE('de_ok'), 1, 2)],
    },
  });
  // A colour is found in two steps: the run's uuid leads to its run step, and that step's uuid to
  // the average. Only run 3 has both, so runs 1 and 2 yield no point.
  const runs = [1, 2, 3].map((runNumber) => new QCJobRun().with({ uuid: `run ${runNumber}`, runNumber }));
  const runStep = { uuid: 'step 3', stats: { toleranceResultType: QCResultType.Fail } } as RunStepOutline;
  const groups = partScatter({
    job: new QCJob().with({ measurementMode: 'SCI' }),
    part,
    runs,
    isJudging: false,
    runStepOf: new Map([['run 3', runStep]]),
    centroidOf: new Map([['step 3', greyScan(0.23)]]),
  });
  // One point in the CIE map and one in the OKLab map, as the part has a limit for each.
  expect(groups.map(({ points }) => points.length)).toEqual([1, 1]);
  const [point] = groups[0].points;
  // `xIndex` stays 2 although it is the only point, because places are counted over all runs.
  expect(point).toMatchObject({ runNumber: 3, xIndex: 2, result: QCResultType.Fail });
  expect(point.ab.x).toBeCloseTo(0);
  // Lightness follows the cube root of the grey level: 0.6127 − 0.5848 is 0.0279 in OKLab, and 116
  // times that difference is 3.2351 in CIELAB. Both are positive because the sample is lighter
  // than the standard.
  expect(groups.map(({ points }) => points[0].lc.y.toFixed(4))).toEqual(['3.2351', '0.0279']);
});

const pointAt = (xIndex: number, difference = 0): ScatterPoint => ({
  runNumber: xIndex + 1,
  xIndex,
  result: QCResultType.Pass,
  ab: { x: difference, y: 0 },
  lc: { x: 0, y: 0 },
});

it('lets older points fade', () => {
  const dots = driftMapDots(
    [0, 1, 2, 3, 4].map((xIndex) => pointAt(xIndex)),
    'ab',
  );
  // Skips `#rrggbb` to get at the opacity. With 4 as the newest place it is 0.35 + 0.65 × xIndex /
  // 4, so the oldest gets 0.35 × 255 ≈ 89, which is 59 in hex, and the newest gets ff.
  expect(dots.map(({ fill }) => fill.slice(7))).toEqual(['59', '83', 'ac', 'd6', 'ff']);
  expect(dots.map(({ isCurrent }) => isCurrent)).toEqual([false, false, false, false, true]);
});

const rect = { kind: 'rect', xWarn: 1, xFail: 4, yWarn: 1, yFail: 3 } as const;
// The largest of several reaches wins. For the far point that is 4.2 + 1 = 5.2 against 3 + 0.5 for
// the circle; for the limit it is 4 + 0.5 = 4.5 against 3.4 + 1. OKLab counts in units of 0.01.
it.each([
  ['small differences', 'cie', 1.9, null, 2.9],
  ['a far point', 'cie', -4.2, { kind: 'circle', warn: 2, fail: 3 }, 5.2],
  ['a limit', 'cie', 3.4, rect, 4.5],
  ['OKLab', 'oklab', 0.019, null, 0.029],
] as const)('has axes that make room for %s', (_, space, difference, abRing, reach) => {
  const group = { key: '', space, conditionsLabel: '', abRing, lcRing: null };
  expect(driftMapReach({ ...group, points: [pointAt(0, difference)] })).toBeCloseTo(reach);
});

// The newest position is 3 in every row. Time passing at 2 arrives there and ends the playback in
// the same step, while `next` at 3 stays in place and still stops it.
it.each<[string, Playback, PlaybackEvent, Playback]>([
  ['begins anew at its end', { position: 3, isPlaying: false }, 'play', { position: 0, isPlaying: true }],
  ['goes on from where it was', { position: 1, isPlaying: false }, 'play', { position: 1, isPlaying: true }],
  ['stops by itself', { position: 2, isPlaying: true }, 'stepTimePassed', { position: 3, isPlaying: false }],
  ['stops for a step', { position: 3, isPlaying: true }, 'next', { position: 3, isPlaying: false }],
  [
    'stops for a chosen run',
    { position: 3, isPlaying: true },
    { chosen: 1 },
    { position: 1, isPlaying: false },
  ],
])('playback %s', (_, playback, event, expected) =>
  expect(nextPlayback(playback, event, 3)).toEqual(expected),
);

// 6000 ms shared among 9 steps would be 667 each and is held to 650, 20 steps get their exact 300,
// and 99 steps would get 61 and are raised to 120.
it.each([
  [9, 650],
  [20, 300],
  [99, 120],
])('takes its time for %s steps', (last, ms) => expect(playbackStepMs(last)).toBe(ms));
