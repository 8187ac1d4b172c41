import { averageOfScans } from '@/color/averaging/averageOfScans';
import type { ColorProvider } from '@/color/ColorProvider';
import type { ColorReading } from '@/color/ColorReading';
import { compareLab } from '@/color/delta/compareLab';
import { okLabComponents, okLabDistance } from '@/color/delta/okLabDelta';
import { type SharedBatch, sharedBatch } from '@/color/delta/sharedBatch';
import { formatColorReadout, type ReadoutRow } from '@/color/readout/formatColorReadout';
import { ColorDelta, type DeltaFormula } from '@/color-science/ColorDelta';
import { componentDifferences } from '@/color-science/componentDifferences';
import type { Lab } from '@/color-science/Lab';
import { mean } from '@/color-science/statistics';
import { type CurvePoint, pointsOf } from '@/ui/charts/spectral/curveOf';
import { wantedBatchForStep } from '../instruments/jobInstrument';
import { primaryDeltaEEntry } from '../judging/deltaSummary';
import { glossDeltaForSample, glossGU, meanGlossGU } from '../judging/gloss';
import type { QCJob } from '../records/QCJob';
import type { QCJobStep } from '../records/QCJobStep';
import {
  type ChartSpaceName,
  chartConditions,
  chartSpaceForFormat,
  chartSpaceUnit,
  scanTableFormat,
  standardChartMetric,
} from './scanChartSettings';
import { standardGlossStats } from './standardGlossStats';

interface StandardScanInput {
  scans: readonly ColorReading[];
  /** What the scans are held against; without it their own average. */
  standard?: ColorProvider;
  jobStep: QCJobStep;
  job?: QCJob;
  /** Without it the mean of the scans. */
  glossTargetGU?: number | null;
}

export interface ScanRow {
  index: number;
  lab: Lab;
  /** None when the format needs a curve, and the scan has none. */
  channels: ReadoutRow[];
  deltaToCentroid: number;
  /** In gloss units. */
  gloss?: number;
  glossDelta?: number;
}

/** `x` is the number of the scan. */
export interface ScanValue {
  x: number;
  y: number;
}

/** A difference to the centroid in two of its components. `i` is the index of the scan. */
export interface ScanDifference {
  x: number;
  y: number;
  i: number;
}

/** The colours of a scan and the centroid, read alike. */
interface Reader extends SharedBatch {
  metric: DeltaFormula;
  space: ChartSpaceName;
}

/** Nothing when the formula needs the curve of a centroid without one. */
function deltasTo(centroid: ColorProvider, scans: readonly ColorReading[], reader: Reader) {
  if (reader.metric !== 'de_ok')
    return scans.map((scan) => compareLab(reader.metric, reader.labOf(scan), reader.labOf(centroid)));
  const reference = reader.okLabOf(centroid);
  return (
    reference &&
    scans.map((scan) => {
      const color = reader.okLabOf(scan);
      return color ? okLabDistance(color, reference) : 0;
    })
  );
}

const noDifference = { dL: 0, da: 0, db: 0, dC: 0 };

function componentsTo(centroid: ColorProvider | undefined, scan: ColorReading, reader: Reader) {
  if (!centroid) return noDifference;
  if (reader.space === 'cie') return componentDifferences(reader.labOf(scan), reader.labOf(centroid));
  const [color, reference] = [reader.okLabOf(scan), reader.okLabOf(centroid)];
  return color && reference ? okLabComponents(color, reference) : noDifference;
}

function pointsIn(color: ColorProvider, { curveOf }: Reader): CurvePoint[] | undefined {
  const spectrum = curveOf(color);
  return spectrum ? pointsOf(spectrum) : undefined;
}

/** How far the scans of a part lie apart: all that its charts and its table show. */
export function standardScanData(input: StandardScanInput) {
  const { scans, standard, jobStep, job } = input;
  const { settings } = jobStep;
  const colorFormat = job?.settings.colorFormat;
  const space = chartSpaceForFormat(colorFormat);
  const tableFormat = scanTableFormat(colorFormat);
  const centroid = standard ?? averageOfScans(scans);
  const wanted = chartConditions({
    space,
    stepIlluminant: settings.illuminant,
    stepObserver: settings.observer,
    jobSettings: job?.settings,
  });
  const shared = sharedBatch(
    [centroid, ...scans].filter((color) => color !== undefined),
    { ...wanted, batch: wantedBatchForStep(job, jobStep) },
  );
  const reader: Reader = {
    metric: standardChartMetric(primaryDeltaEEntry(settings.tolerances)?.metric, space),
    space,
    ...shared,
  };
  const deltas = centroid && deltasTo(centroid, scans, reader);
  const components = scans.map((scan) => componentsTo(centroid, scan, reader));
  const glossTarget = input.glossTargetGU ?? meanGlossGU(scans);

  const rows = scans.map((scan, index): ScanRow => {
    const lab = reader.labOf(scan);
    return {
      index,
      lab,
      channels: formatColorReadout({
        format: tableFormat,
        lab,
        okLab: tableFormat === 'oklab' ? reader.okLabOf(scan) : undefined,
        okLch: tableFormat === 'oklch' ? reader.okLchOf(scan) : undefined,
      }),
      deltaToCentroid: deltas?.[index] ?? 0,
      gloss: glossGU(scan),
      glossDelta: glossDeltaForSample(glossTarget, scan) ?? undefined,
    };
  });
  const gloss = rows.flatMap((row) => row.gloss ?? []);
  const glossDeltas = rows.flatMap((row) => row.glossDelta ?? []);
  const glossStats = standardGlossStats(gloss);
  const numbered = (values: readonly number[]): ScanValue[] =>
    values.map((y, index) => ({ x: index + 1, y }));

  return {
    space,
    /** The conditions of all differences, where those of the job didn't serve. */
    standIn: space === 'cie' ? shared.standIn : undefined,
    unit: chartSpaceUnit(space),
    scanChannelLabels: rows[0]?.channels.map(({ label }) => label) ?? [],
    rows,
    /** The symbol of the formula in which the scans differ from their average. */
    deltaSymbol: ColorDelta.symbol(reader.metric),
    deltaData: deltas ? numbered(deltas) : undefined,
    dB_dA_data: components.map(({ da, db }, i): ScanDifference => ({ x: da, y: db, i })),
    dL_dC_data: components.map(({ dC, dL }, i): ScanDifference => ({ x: dC, y: dL, i })),
    /** An empty one for a scan without a curve. */
    curveData: scans.map((scan) => pointsIn(scan, reader) ?? []),
    centroidCurveData: scans.length > 0 && centroid ? pointsIn(centroid, reader) : undefined,
    hasGloss: rows.length > 0 && gloss.length === rows.length,
    glossMean: glossStats.mean,
    glossRange: glossStats.range,
    glossStddev: glossStats.stddev,
    hasGlossDelta: rows.length > 0 && glossDeltas.length === rows.length,
    glossData: numbered(rows.map((row) => row.gloss ?? 0)),
    glossDeltaData: numbered(rows.map((row) => row.glossDelta ?? 0)),
    glossDeltaMean: mean(glossDeltas),
  };
}

export type StandardScanData = ReturnType<typeof standardScanData>;
