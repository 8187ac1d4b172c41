/*
 * Checks how several scans become one reading, and how far single scans lie from the rest. Flat
 * curves and pure greys keep the expected numbers easy to work out by hand.
 */
import type { BatchedSpectrum } from '../BatchedSpectrum';
import { ColorReading } from '../ColorReading';
import { labScan } from '../testing/labScan';
import { provideTestEnvironment } from '../testing/provideTestEnvironment';
import { averageOfScans } from './averageOfScans';
import { centroidDeltaEs, glossValues, outlierIndices } from './scanDeviations';

beforeAll(() => provideTestEnvironment());

/**
 * 31 points from 400 in steps of 10 reach 700. As all points are equal, the first one speaks for
 * the whole curve.
 */
const flat = (reflectance: number) => ({ start: 400, step: 10, curve: Array(31).fill(reflectance) });
/**
 * `more` is spread last and can replace any field set before it.
 */
const spectralScan = (reflectance: number, batches: string[], more: object = {}) =>
  ColorReading.fromJSON({
    model: '16.2',
    batch: 'cz2-2',
    ...flat(reflectance),
    batched_curves: batches.map((batch) => ({ batch, curve: flat(reflectance) })),
    ...more,
  });
const grey = (L: number, more?: object) => labScan({ L, a: 0, b: 0 }, ['95'], more).product;
const firstPoint = (spectrum?: BatchedSpectrum | null) => spectrum?.curve[0];

it('averages the curves of each batch over the scans that have it', () => {
  const average = averageOfScans([
    spectralScan(0.2, ['bx1-2', 'cz2-2'], { serial: 'first', gloss: { gloss: 0.25 } }),
    null,
    spectralScan(0.4, ['cz2-2'], { serial: 'second' }),
    spectralScan(0.6, ['cz2-2', 'po-2'], { gloss: { gloss: 0.75 } }),
  ]);
  // 'cz2-2' is in all three scans: (0.2 + 0.4 + 0.6) / 3 = 0.4. The other two batches occur once
  // each and keep their value.
  expect(average?.batched_curves?.map((curve) => [curve.batch, firstPoint(curve)])).toEqual([
    ['bx1-2', 0.2],
    ['cz2-2', expect.closeTo(0.4)],
    ['po-2', 0.6],
  ]);
  expect(firstPoint(average?._spectrum)).toBeCloseTo(0.4);
  expect(average?.toLab().L).toBeCloseTo(spectralScan(0.4, []).toLab().L);
  // The scan without gloss does not count: (0.25 + 0.75) / 2 = 0.5.
  expect(average).toMatchObject({ serial: 'first', gloss: { gloss: 0.5 } });
});

it('averages the Labs of batches for which a spectral instrument has no curve', () => {
  const scans = [50, 60].map((L) =>
    spectralScan(0.3, ['cz2-2'], { batched_labs: [{ batch: '95', lab: { L } }] }),
  );
  const average = averageOfScans(scans);
  expect(average?.batched_labs.find(({ batch }) => batch === '95')?.L).toBe(55);
});

it('keeps the first colour where there are no curves', () => {
  const scans = [grey(50), grey(60)];
  // The very same object comes back, not a copy.
  expect(averageOfScans(scans)).toBe(scans[0]);
  expect(averageOfScans([null, scans[1]])).toBe(scans[1]);
  expect(averageOfScans([])).toBeUndefined();
  // Gloss alone is enough for a new reading, but its lightness stays the first scan's 50, not 55.
  const average = averageOfScans([scans[0], grey(60, { gloss: { gloss: 0.3 } })]);
  expect([average?.toLab().L, average?.gloss?.gloss]).toEqual([50, 0.3]);
});

// In the first row each 50 faces a mean of 52 and stays just under the threshold of 2, as
// CIEDE2000 weights the step slightly down, while 56 faces 50. In the second each 50 faces 55 and
// 60 faces 50, so all stray. Two scans are too few to judge.
it.each([
  [[50, 50, 50, 56], [3]],
  [
    [50, 50, 60],
    [0, 1, 2],
  ],
  [[50, 90], []],
])('scans of lightness %j stray at %j', (lightnesses, positions) =>
  expect(outlierIndices(lightnesses.map((L) => grey(L)))).toEqual(positions),
);

it('tells distance and gloss of each scan', () => {
  const scans = [
    spectralScan(0.2, []),
    spectralScan(0.2, []),
    spectralScan(0.5, [], { gloss: { gloss: 0.1 } }),
  ];
  // The average reflectance is 0.3, so 0.5 lies farther off than 0.2.
  const [first, second, third] = centroidDeltaEs(scans);
  expect(first).toBe(second);
  expect(third).toBeGreaterThan(first);
  expect(centroidDeltaEs([scans[0]])).toEqual([0]);
  expect(glossValues(scans)).toEqual([0.1]);
});
