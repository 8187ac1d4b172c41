/*
 * Checks that pages, exported files and quality control all compare a pair in the same batch and
 * so come to the same difference. Standard and sample have their own grey in each batch, which
 * makes the result tell the batch. A table lists pairs of scans and paints with the batch, the
 * light and the curves to be expected, and each row is put to the same three tests. Single tests
 * at the end cover pairs with a missing curve, batch or sample.
 */
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { Spectrum } from '@/color-science/Spectrum';
import { buildComparisonCsv, collectComparisonCsvInput } from '@/export/csv/comparisonCsv';
import { currentExportOpts } from '@/export/ExportOpts';
import { CxFExport } from '@/export/spectral/CxFExport';
import { wrappersToExportables } from '@/export/spectral/exportables';
import { initTranslations } from '@/i18n/translate';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { newInstrument } from '@/platform/simulator/Instrument';
import { scanColor } from '@/platform/simulator/scan';
import { standardScanData } from '@/qc/analysis/standardScanData';
import { QCDelta } from '@/qc/judging/deltaSummary';
import { QCJob } from '@/qc/records/QCJob';
import { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import { QCJobStep } from '@/qc/records/QCJobStep';
import { CompareDeltaHelper } from './CompareDeltaHelper';
import { DeltaAttrHelper } from './DeltaAttrHelper';

beforeAll(() => {
  joinApp();
  initTranslations();
  provideTestEnvironment();
});

const { M0, M2, SCI } = MeasurementMode;

/**
 * How much of all light the standard and the sample reflect in each batch. Greys look alike under every light, so the
 * difference tells in which batch it was measured.
 */
const greys: Record<string, [standard: number, sample: number]> = {
  '95': [0.2, 0.21],
  '99': [0.21, 0.23],
  'bx1-1': [0.22, 0.25],
  'bx1-2': [0.23, 0.27],
  'bx1-3': [0.24, 0.29],
  'cz2-0': [0.25, 0.31],
  'cz2-1': [0.26, 0.33],
  'cz2-2': [0.27, 0.35],
  'cz2-3': [0.28, 0.37],
  'po-2': [0.29, 0.39],
};
/**
 * The place in a pair of greys: 0 for the standard, 1 for the sample.
 */
type Side = 0 | 1;

/**
 * Scans a surface that shows, in each batch, the grey of the given side. The surface has a value
 * for all batches of the table; which of them end up in the scan is up to the simulated model.
 */
function scan(model: string, side: Side): ColorWrapper {
  const batches = Object.fromEntries(Object.entries(greys).map(([batch, sides]) => [batch, sides[side]]));
  const instrument = { ...newInstrument(model, 'sim'), surfaces: [{ surface: 0.9, batches }] };
  return ColorReading.fromJSON(scanColor(instrument).record).asWrapper();
}

/**
 * 31 points from 400 nm in steps of 10 nm, thus up to 700 nm.
 */
const curveOf = (reflectance: number) => new Spectrum(400, 10, Array(31).fill(reflectance));

/** Known in these batches; in those with a "~" by a curve. */
const paint = (known: string): ColorWrapper =>
  Product.fromJSON({
    uuid: known,
    colors: [
      {
        mcs: known.split(' ').map((name) => {
          // "cz2-2~" is looked up as cz2-2 and gets the flat curve of 0.27 beside its lab. "95"
          // has no mark, so name and batch are equal and the spread adds nothing.
          const batch = name.replace('~', '');
          // Index 0: a paint has the greys of the standard, so it belongs on that side of a pair.
          const curve = curveOf(greys[batch][0]);
          return { batch, lab: curve.toLab().toJSON(), ...(name !== batch && { spectrum: curve.toJSON() }) };
        }),
      },
    ],
  }).asWrapper();

/**
 * Asked for in each comparison on a page. The rows with "D50 • 2°" expect the helper to answer in
 * that light instead.
 */
const conditions = { illuminantMode: 'D65', observerMode: 'TEN_DEGREE', deltaEType: 'de_76' } as const;
/**
 * A paint known in five batches: in 95 and 99 by its lab alone, in the other three by a curve too.
 */
const usual = '95 99 cz2-2~ bx1-1~ bx1-2~';
/**
 * The model numbers behind the names in the table.
 */
const models = {
  ...{ 'Zephor 1': '4.1', 'Zephor 2': '16.0', 'Zephor 3': '16.2', 'Zephor Pro': '12.0' },
  ...{ 'Brantix 1': '11.0', 'Brantix 3': '17.0' },
};
/**
 * Tells the two kinds of standard apart: a name in models is scanned, and any other text is read
 * as the batches of a paint.
 */
const isModel = (name: string): name is keyof typeof models => Object.hasOwn(models, name);

/**
 * A pair, the measurement mode of the app and what has to come out. The standard is either a name
 * from models or a list for paint(). The last entry tells whether both sides are expected to have
 * curves that can be used together.
 */
type Row = [
  standard: string,
  sample: keyof typeof models,
  appMode: MeasurementMode,
  /** One for both, or "sample's > standard's". */
  batches: string,
  light: 'D65 • 10°' | 'D50 • 2°',
  curves: 'curves' | 'no curves',
];

describe.each<Row>([
  ['Brantix 1', 'Brantix 3', M2, 'bx1-1', 'D65 • 10°', 'curves'],
  ['Brantix 3', 'Brantix 3', M0, 'cz2-0', 'D65 • 10°', 'curves'],
  ['Zephor 3', 'Brantix 3', M0, 'bx1-2', 'D65 • 10°', 'curves'],
  ['Zephor 2', 'Brantix 3', SCI, 'cz2-2', 'D65 • 10°', 'no curves'],
  ['Zephor 2', 'Zephor 3', SCI, 'cz2-2', 'D65 • 10°', 'no curves'],
  ['Zephor 1', 'Zephor 2', M2, '95', 'D50 • 2°', 'no curves'],
  ['Zephor 3', 'Zephor Pro', SCI, '95', 'D50 • 2°', 'no curves'],
  [usual, 'Zephor 1', M2, '95', 'D50 • 2°', 'no curves'],
  [usual, 'Zephor 2', M2, 'cz2-2', 'D65 • 10°', 'no curves'],
  [usual, 'Zephor Pro', SCI, 'bx1-3 > bx1-2', 'D65 • 10°', 'curves'],
  [usual, 'Zephor Pro', M2, '95', 'D50 • 2°', 'no curves'],
  ['95 bx1-2', 'Zephor Pro', SCI, 'bx1-3 > bx1-2', 'D50 • 2°', 'no curves'],
  ['95 bx1-2~ bx1-3', 'Zephor Pro', SCI, 'bx1-3', 'D50 • 2°', 'no curves'],
  [`${usual} bx1-3~`, 'Zephor Pro', M2, 'bx1-3', 'D65 • 10°', 'curves'],
  [usual, 'Brantix 1', M2, 'bx1-1', 'D65 • 10°', 'curves'],
  [usual, 'Brantix 3', M2, 'cz2-2', 'D65 • 10°', 'curves'],
  [usual, 'Brantix 3', M0, 'cz2-2', 'D65 • 10°', 'curves'],
  ['bx1-1 bx1-2 cz2-2~', 'Brantix 3', SCI, 'cz2-2', 'D65 • 10°', 'curves'],
  ['bx1-1 bx1-2 cz2-2', 'Brantix 3', SCI, 'bx1-2', 'D50 • 2°', 'no curves'],
])('%s and %s, the app set to %s, are compared in %s', (name, model, mode, batches, light, curves) => {
  // Runs while Jest collects the tests, before beforeAll, so nothing made here may need the app's
  // state.
  const [standard, sample] = [isModel(name) ? scan(models[name], 0) : paint(name), scan(models[model], 1)];
  const hasCurves = curves === 'curves';
  // "bx1-3 > bx1-2" gives the sample bx1-3 and the standard bx1-2, hence the greys 0.23 and 0.29.
  // "cz2-2" has no second part, so the default uses it for both: 0.27 and 0.35.
  const [sampleBatch, batch = sampleBatch] = batches.split(' > ');
  const compared = [greys[batch][0], greys[sampleBatch][1]];
  const [ofStandard, ofSample] = compared.map((grey) => curveOf(grey).toLab());
  // Flat curves give neutral colors, so a and b don't count and ∆E 1976 is the difference in L
  // alone. It is positive, as the sample is the lighter one in each pair of greys.
  const difference = ofSample.L - ofStandard.L;

  // Set before each test and not in the body above, which runs for all rows before the first test;
  // the mode of the last row would otherwise hold for all.
  beforeEach(() => storeActions.setMeasurementMode(mode));

  it('on pages', () => {
    // Read inside the test, when beforeEach has set the mode.
    const wanted = { ...conditions, targetBatch: reduxTargetBatch() };
    const ring = new CompareDeltaHelper({ ...wanted, standardWrapper: standard, sampleWrapper: sample });
    // Where the two batches differ, the helper names that of the standard. As for spectralPair, {}
    // accepts a pair whatever it holds, while undefined demands that there is none.
    expect(ring).toMatchObject({
      result: difference.toFixed(2),
      batch,
      conditionsText: `∆E 1976 • ${light}`,
      standardHex: ofStandard.hex(),
      sampleHex: ofSample.hex(),
      spectralPair: hasCurves ? {} : undefined,
    });
    const tables = new DeltaAttrHelper({ ...wanted, standard, sample });
    expect(tables.asTableData('lab')[1][3]).toBe(difference.toFixed(2));
    // A grey keeps its lightness under illuminant A, so the same difference is due there. Without
    // curves another light can't be calculated, and the cell has a dash.
    expect(tables.metamerismTableData()[1]).toEqual(['A', hasCurves ? difference.toFixed(2) : '-']);
    expect(tables.densityDeltaTableData('A')[1][3] !== '-').toBe(hasCurves);
  });

  it('in files', () => {
    const { headers, rows } = buildComparisonCsv(
      collectComparisonCsvInput([{ standardWrapper: standard, sampleWrapper: sample }], currentExportOpts()),
    );
    // Pairs each header with its cell, so that the checks find a column by name and not by place.
    const cells = Object.fromEntries(headers.map((header, index) => [header, rows[0][index]]));
    expect([cells.std_L, cells.smp_L]).toEqual([ofStandard, ofSample].map(({ L }) => L.toFixed(4)));
    // Files carry 4 decimals where the pages show 2.
    expect(cells.dE76).toBe(difference.toFixed(4));

    // The curves of a Color Zephor 3 may not leave the app.
    const isExportable = hasCurves && name !== 'Zephor 3';
    expect(CxFExport.wrappersAreExportable([{ standard, sample }])).toBe(isExportable);
    // What follows compares the curves themselves, so it makes sense only for a pair that may be
    // exported.
    if (!isExportable) return;
    // A flat curve has the grey itself at 400 nm, so the cells can be compared with the table
    // directly.
    expect([cells.std_refl_400, cells.smp_refl_400].map(Number)).toEqual(compared);
    const [item] = wrappersToExportables([{ standard, sample }]);
    expect([item.standard, item.samples?.[0]]).toMatchObject([
      { batch, spectrum: curveOf(compared[0]).curve },
      { batch: sampleBatch, spectrum: curveOf(compared[1]).curve },
    ]);
  });

  it('in quality control', () => {
    const part = new QCJobStep();
    // A job step takes its standard either as a product or as a list of scans, so the class of the
    // wrapper's content decides where it goes.
    if (standard.product instanceof Product) part.colorStandardProduct = standard.product;
    if (standard.product instanceof ColorReading) part.colorStandardScans = [standard.product];
    // Warn and fail complete the tolerance; the test looks at the differences and not at the
    // verdict.
    const limits = { stat: 'centroid', warn: 1, fail: 2 } as const;
    part.settings = {
      ...QCJobStep.DefaultSettings,
      tolerances: [{ kind: 'deltaE', metric: 'de_76', ...limits }],
    };
    const job = new QCJob().with({ measurementMode: mode });
    // The same scan twice: its centroid and its maximum must then both equal the difference of the
    // single scan. The filter narrows the type to ColorReading.
    const scans = [sample, sample].map(({ product }) => product).filter((it) => it instanceof ColorReading);
    const runStep = QCJobRunStep.create(job.uuid, 'run', part).with({ colorSampleScans: scans });
    const [row] = standardScanData({ scans, standard: part.standard, jobStep: part, job }).rows;
    const { centroidDelta, maxDelta } = QCDelta(runStep, job);
    // Summary and table row have to agree. Without a second argument closeTo allows a gap of less
    // than 0.005.
    expect([centroidDelta, maxDelta, row.deltaToCentroid]).toEqual(Array(3).fill(expect.closeTo(difference)));
  });
});

// The paint is known in 95 by its lab alone. The scan's own curve must survive that, with 0.29 at
// its first point, the sample's grey in bx1-3.
it('keeps the curve of a scan in the CSV beside a paint that has none', () => {
  const compared = { standardWrapper: paint('95'), sampleWrapper: scan(models['Zephor Pro'], 1) };
  const { rows } = collectComparisonCsvInput([compared], currentExportOpts());
  expect([rows[0].standard?.curve, rows[0].sample?.curve?.[0]]).toEqual([undefined, greys['bx1-3'][1]]);
});

// These readings are made from bare curves. With no batch on either side to tell them apart, both
// are used as they are, although the target is cz2-2.
it('has charts of two scans that name no batch', () => {
  const [standard, sample] = greys['95'].map((grey) => ColorReading.fromJSON(curveOf(grey)).asWrapper());
  const pair = { standardWrapper: standard, sampleWrapper: sample };
  const ring = new CompareDeltaHelper({ ...conditions, ...pair, targetBatch: 'cz2-2' });
  expect(ring.spectralPair).toEqual(pair);
});

// Both sides have curves here, but of different batches, and a chart of those would compare unlike
// measurements.
it('has no charts of a paint and a scan that no batch is common to', () => {
  const pair = { standardWrapper: paint('cz2-2~'), sampleWrapper: scan(models['Brantix 1'], 1) };
  const ring = new CompareDeltaHelper({ ...conditions, ...pair, targetBatch: 'cz2-0' });
  expect(ring.spectralPair).toBeUndefined();
});

// There is no sample to agree with, and the paint isn't known in the target cz2-0. The helper
// falls back on cz2-2 and must say so, with the grey of 0.27 as its color.
it('names the batch in which it shows a paint alone', () => {
  const ring = new CompareDeltaHelper({ ...conditions, standardWrapper: paint(usual), targetBatch: 'cz2-0' });
  expect(ring).toMatchObject({ batch: 'cz2-2', standardHex: curveOf(greys['cz2-2'][0]).toLab().hex() });
});
