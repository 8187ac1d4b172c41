/*
 * Checks what the exports of a job contain: the CSV rows, the curves for other colour software and
 * both forms of the report. The records are built in memory from even greys, so the expected
 * numbers follow from a few reflectances and gloss values. Most cases create a part and a run,
 * join them with measure and pass them to the collecting function and then to the building one.
 * The test environment has to be provided before any colour is computed, hence the beforeAll.
 */
import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { QCJob } from '../records/QCJob';
import { QCJobRun, QCJobRunStatus } from '../records/QCJobRun';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { QCJobStep } from '../records/QCJobStep';
import { QCResultType } from '../records/QCResultType';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { greyScan } from '../testing/qcSamples';
import { buildJobCsv } from './csv/buildJobCsv';
import { collectJobCsvInput } from './csv/collectJobCsvInput';
import { JobAsExportables } from './jobAsExportables';
import { buildColorQualityV3, buildTechnicalColorQualityV3 } from './report/colorQualityReport';
import { reportInputV3 } from './report/reportInputV3';
import { hasAllCurves } from './report/shareReport';
import { tolerancesForStepV3 } from './report/tolerancesForStepV3';

beforeAll(() => provideTestEnvironment());

const job = new QCJob().with({ name: 'Doors', measurementMode: 'SCI' });
/**
 * The grey of 0.2 that createPart uses, against samples averaging about 0.2167, differs by 1.7954,
 * which lies between these two limits and so gives WARN.
 */
const deltaE = {
  ...({ id: 'de', kind: 'deltaE', metric: 'de_2000', stat: 'centroid' } as const),
  warn: 1.5,
  fail: 2.25,
};

/**
 * The gloss is a fraction here, while results are in gloss units: 0.4 becomes 40.
 */
function createPart(name: string, tolerances: ToleranceEntry[] = [deltaE], gloss?: number): QCJobStep {
  const standard = greyScan(0.2, gloss);
  const settings = { ...QCJobStep.DefaultSettings, tolerances };
  return new QCJobStep().with({ jobUUID: job.uuid, name, settings, colorStandardScans: [standard] });
}

const createRun = (runNumber: number, status = QCJobRunStatus.Complete) =>
  new QCJobRun().with({ runNumber, status, owner: 'a@b.c' });

/**
 * One scan for each reflectance, all with the same gloss. An empty list gives a run step that the
 * caller can fill with its own scans.
 */
const measure = (run: QCJobRun, part: QCJobStep, reflectances: number[], gloss?: number) =>
  QCJobRunStep.create(job.uuid, run.uuid, part).with({
    colorSampleScans: reflectances.map((reflectance) => greyScan(reflectance, gloss)),
  });

type CsvArguments = Parameters<typeof collectJobCsvInput>;

/** The named columns of each row. */
function csvOf(columns: string[], ...input: CsvArguments): string[] {
  // Columns are found by header, so most cases don't depend on their order.
  const { headers, rows } = buildJobCsv(collectJobCsvInput(...input));
  return rows.map((cells) => columns.map((column) => cells[headers.indexOf(column)]).join('|'));
}

it('lists finished runs by number, and their parts by their place in the job', () => {
  // The blank name checks the fallback: the third part is written as "Part 3", numbered by its
  // place in the job even though B has no rows.
  const parts = ['A', 'B', ' '].map((name) => createPart(name));
  // Given newest first, with one unfinished, to show that rows are sorted by run number and that
  // run 3 is left out.
  const runs = [createRun(3, QCJobRunStatus.InProgress), createRun(2), createRun(1)];
  const runSteps = runs.flatMap((run) =>
    [parts[2], parts[0]].map((part) => measure(run, part, [0.21, 0.21, 0.23])),
  );
  const columns = ['Run Number', 'Part Number', 'Part Name', 'Delta', 'Result', 'Standard L', 'Sample L'];
  const values = '1.7954|WARN|51.8372|53.6715';
  expect(csvOf(columns, job, parts, runs, runSteps)).toEqual([
    `1|1|A|${values}`,
    `1|3|Part 3|${values}`,
    `2|1|A|${values}`,
    `2|3|Part 3|${values}`,
  ]);
  // The same unfinished run does appear when incomplete runs are asked for, which is how a single
  // run is shared.
  const [first] = csvOf(columns, job, parts, [runs[0]], runSteps, { includeIncomplete: true });
  expect(first).toBe(`3|1|A|${values}`);
});

// The cells read metric, illuminant, observer, profile, delta, standard value, sample value and
// standard L, and a blank is a null. The Lab_dL row can be checked by hand: 53.6715 - 51.8372 =
// 1.8343. Illuminant A gives the same numbers as D65 because an even grey looks the same under
// both.
it.each<[string, ToleranceEntry]>([
  ['dE2000|D65|10||1.7954|||51.8372', deltaE],
  ['dE2000|A|2||1.7954|||51.8372', { ...deltaE, illuminant: 'A', observer: 'TWO_DEGREE' }],
  ['dEOK||||0.0158|||0.5848', { ...deltaE, metric: 'de_ok' }],
  ['Lab_dL|D65|10||1.8343|51.8372|53.6715|51.8372', { ...deltaE, kind: 'component', channel: 'L' }],
  ['OKLab_dL||||0.0158|0.5848|0.6006|0.5848', { ...deltaE, kind: 'component', channel: 'L', space: 'oklab' }],
  [
    'CMYK_dE|||x.icc||||',
    { ...deltaE, kind: 'cmyk', channel: 'dE', profileId: 'x.icc', intent: 'perceptual' },
  ],
  ['Gloss_dGU||||2.0|40.0|42.0|', { ...deltaE, kind: 'gloss' }],
])('writes %s', (expected, entry) => {
  // Gloss of 0.4 against samples of 0.42 gives the 40.0, 42.0 and difference of 2.0 in the gloss
  // row.
  const part = createPart('A', [entry], 0.4);
  const run = createRun(1);
  const columns = ['Metric', 'Illuminant', 'Observer', 'CMYK Profile', 'Delta', 'Standard Value'];
  const rows = csvOf(
    [...columns, 'Sample Value', 'Standard L'],
    ...([job, [part], [run], [measure(run, part, [0.21, 0.21, 0.23], 0.42)]] as const),
  );
  expect(rows).toEqual([expected]);
});

it('names the conditions under which a paint was compared that its library knows under no others', () => {
  const lab = greyScan(0.2).labColor('D50', 'TWO_DEGREE');
  // The colour has a single lab, taken under D50 and 2 degrees, so no other conditions are on
  // offer. The limit itself names none.
  const colorStandardProduct = Product.fromJSON({ colors: [{ mcs: [{ batch: 'bx1-2', lab }] }] });
  const part = createPart('A').with({ colorStandardProduct });
  const run = createRun(1);
  const runStep = measure(run, part, [0.2, 0.2, 0.2]);
  const columns = ['Metric', 'Illuminant', 'Observer', 'Delta', 'Standard L', 'Sample L'];
  // Samples of the same grey as the paint give 0 only if both sides are compared under the same
  // conditions.
  expect(csvOf(columns, job, [part], [run], [runStep])).toEqual(['dE2000|D50|2|0.0000|51.8372|51.8372']);
  const report = buildColorQualityV3(reportInputV3(job, run, [runStep], [part], { technical: false }));
  expect(report.steps[0].tolerances).toMatchObject([{ illuminant: 'D50', observer: 'TWO_DEGREE' }]);
});

it('adds the columns of the colour format', () => {
  const part = createPart('A');
  const run = createRun(1);
  const headersOf = (colorFormat: QCJob['settings']['colorFormat']) => {
    const written = job.with({ settings: { ...job.settings, colorFormat } });
    return buildJobCsv(collectJobCsvInput(written, [part], [run], [measure(run, part, [0.2])]));
  };
  // The first 29 columns are there in any format, and those of the colour format follow them. A
  // new fixed column shifts this number.
  const hex = headersOf('hex');
  expect([hex.headers.slice(29), hex.rows[0].slice(29)]).toEqual([
    ['Standard Hex', 'Sample Hex'],
    ['#7c7c7c', '#7c7c7c'],
  ]);
  expect(headersOf('cmyk').headers.slice(-2)).toEqual(['Sample CMYK-Y', 'Sample CMYK-K']);
  // Four inks each for standard and sample. Without CMYK values the cells stay blank, but the
  // columns remain.
  expect(headersOf('cmyk').rows[0].slice(29)).toEqual(Array(8).fill(''));
});

it('exports curves in the mode of the job, whatever the app is set to', () => {
  // The bx1-2 curve is 0.9 in every scan and only the cz2-2 curve carries the given reflectance. A
  // 0.9 in the export would thus show that the wrong batch was read.
  const scan = (reflectance: number) => {
    // 31 values in steps of 10 from 400 reach up to 700.
    const curveOf = (value: number) => ({ start: 400, step: 10, curve: Array(31).fill(value) });
    const batched_curves = [
      { batch: 'bx1-2', curve: curveOf(0.9) },
      { batch: 'cz2-2', curve: curveOf(reflectance) },
    ];
    return ColorReading.fromJSON({ ...greyScan(0.9).toJSON(), batched_curves });
  };
  const inM2 = job.with({ measurementMode: '45/0 M2' });
  const part = createPart('').with({ colorStandardScans: [scan(0.2)] });
  const run = createRun(1);
  const complete = measure(run, part, []).with({ colorSampleScans: [scan(0.3), scan(0.3), scan(0.3)] });
  const incomplete = complete.with({ colorSampleScans: [scan(0.3), null, null] });
  const other = measure(run, createPart('B'), [0.3, 0.3, 0.3]);
  // Only the complete step yields a sample: the one with a single scan is skipped, and the step of
  // part B has no part in this list. The unnamed part is called "Part 1".
  const [{ standard, samples }] = JobAsExportables(inM2, [part], [incomplete, complete, other]);
  expect([standard.name, standard.spectrum[0]]).toEqual(['Part 1', 0.2]);
  expect(samples).toMatchObject([{ name: 'Part 1 Sample', spectrum: Array(31).fill(0.3) }]);
  expect(samples[0].dE2000).toBeCloseTo(9.1, 0);

  // The technical report has to choose the same batch, but lists every scan by itself instead of
  // one averaged sample.
  const report = reportInputV3(inM2, run, [complete], [part], { technical: true });
  expect(buildTechnicalColorQualityV3(report).steps[0]).toMatchObject({
    standard: { curve: { curve: Array(31).fill(0.2) } },
    samples: Array(3).fill({ curve: { curve: Array(31).fill(0.3) } }),
  });
});

describe('a report', () => {
  // The samples below differ by 2 gloss units, so this limit passes throughout and the colour
  // alone decides the result.
  const gloss: ToleranceEntry = { ...deltaE, id: 'gu', kind: 'gloss', warn: 5, fail: 10 };
  const run = createRun(1);
  const reportOf = (reflectance: number, part = createPart('A', [gloss, deltaE], 0.4)) =>
    reportInputV3(job, run, [measure(run, part, [reflectance, reflectance, reflectance], 0.42)], [part], {
      technical: true,
    });

  it.each([
    [0.21, 'pass', 'pass'],
    [0.217, 'warn', 'pass'],
    [0.23, 'fail', 'fail'],
  ])('of %d is "%s" for the part and "%s" for the job', (reflectance, ofPart, ofJob) => {
    // A warning shows on the part but leaves the job at "pass". Only the grey of 0.23, with a
    // difference of about 3.14 against a limit of 2.25, fails both.
    const report = buildColorQualityV3(reportOf(reflectance));
    expect([report.steps[0].result, report.job.result]).toEqual([ofPart, ofJob]);
  });

  it('tells of each limit that the part has now', () => {
    // The part lists gloss first, yet the report puts the colour difference before it.
    const [{ tolerances, gloss_target, color_name }] = buildColorQualityV3(reportOf(0.23)).steps;
    expect(tolerances).toEqual([
      {
        kind: 'deltaE',
        label: 'CIE Lab ΔE 2000',
        stat: 'centroid',
        metric: 'de_2000',
        illuminant: 'D65',
        observer: 'TEN_DEGREE',
        warn: 1.5,
        fail: 2.25,
        value: expect.closeTo(3.1357, 3),
        result: 'fail',
      },
      {
        kind: 'gloss',
        label: 'Gloss ΔGU',
        stat: 'centroid',
        units: 'GU',
        warn: 5,
        fail: 10,
        value: 2,
        result: 'pass',
      },
    ]);
    expect([gloss_target, color_name]).toEqual([40, 'Scanned Color']);
  });

  it('rounds gloss as far as it still reads as it was judged', () => {
    const settings = { ...QCJobStep.DefaultSettings, tolerances: [gloss] };
    const rounded = (value: number) =>
      tolerancesForStepV3(settings, [{ id: 'gu', value, result: QCResultType.Warn }])[0].value;
    // With a warning from 5, 7.33 can be written as 7. But 5.33 as a whole number would be 5,
    // which no longer reads as over the limit, so it keeps a decimal.
    expect([7.33, 5.33].map(rounded)).toEqual([7, 5.3]);
  });

  it('can be technical only where each standard and each scan has a curve', () => {
    const part = createPart('A');
    const { serial, model, batch } = greyScan(0.2);
    const lab = { L: 50, a: 0, b: 0 };
    // Has a lab value but no spectrum, so it can be judged yet not drawn as a curve.
    const withoutCurve = ColorReading.fromJSON({ serial, model, batch, adjusted_lab: lab });
    const measured = measure(run, part, [0.2, 0.2]);
    const partly = measured.with({ colorSampleScans: [greyScan(0.2), withoutCurve] });
    // Here the sample has its curve and the standard lacks it, the reverse of the case above.
    const against = measure(run, part.with({ colorStandardScans: [withoutCurve] }), [0.2]);
    expect([measured, partly, against].map((runStep) => hasAllCurves({ job, runSteps: [runStep] }))).toEqual([
      true,
      false,
      false,
    ]);
  });

  it('has curves only in its technical form, and needs the part of each sample', () => {
    const input = reportOf(0.23);
    expect(buildColorQualityV3(input).steps[0]).not.toHaveProperty('standard');
    const [{ standard, samples }] = buildTechnicalColorQualityV3(input).steps;
    expect(standard?.lab.L).toBeCloseTo(51.84, 2);
    expect(samples[2]).toMatchObject({ curve: { start: 400, step: 10 }, gloss_delta: 2 });
    const other = measure(run, createPart('B'), [0.2]);
    // A sample whose part isn't passed along is refused, not dropped silently as in the curve
    // export.
    expect(() => reportInputV3(job, run, [other], [createPart('A')], { technical: false })).toThrow('a part');
  });
});
