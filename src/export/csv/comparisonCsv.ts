/*
 * Makes a table with one row for each comparison: the standard, the sample and the differences
 * between them. Both colours are first read as a pair, so that their Labs share conditions and
 * batch, and these Labs are handed to collectColor, which fills in the rest of each side. The
 * collected rows are plain values, from which the second step builds headers and texts.
 * Throughout, the pair has the sample first, while the table shows the standard first.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { readPair } from '@/color/delta/readPair';
import { ColorDelta } from '@/color-science/ColorDelta';
import { componentDifferences } from '@/color-science/componentDifferences';
import { standardConditions } from '@/color-science/conditions';
import type { Lab } from '@/color-science/Lab';
import { onOneLine } from '../ExportedRecord';
import type { ExportOpts } from '../ExportOpts';
import {
  type CsvDisplayFormat,
  collectColor,
  colorCells,
  colorHeaders,
  conditionsOf,
  displayOf,
  type ExportColorBlock,
  type ExportConditions,
  hasCurve,
  identityCells,
  identityHeaders,
  readOrSkip,
  reflectanceCells,
} from './colorBlock';
import type { CsvTable } from './colorCsv';
import { fixed } from './csvCells';
import { spreadsheetDateTime } from './spreadsheetDateTime';
import { reflectanceHeaders } from './wavelengths';

/** A stored comparison, or two colours side by side on a screen. */
export interface ExportedComparison {
  /**
   * Either side may be missing; its cells and the differences then stay empty.
   */
  standardWrapper?: ColorWrapper | null;
  sampleWrapper?: ColorWrapper | null;
  locallyCreatedAt?: string;
  extra_data?: { notes?: string };
}

/**
 * The list gives the headers, their order and the keys of Deltas, so a name added here must also
 * get a value in deltasOf to compile.
 */
const deltaHeaders = [
  ...(['dL', 'da', 'db', 'dC', 'dH'] as const),
  ...(['dE2000', 'dE76', 'dE94g', 'dE94t', 'dECMC11', 'dECMC21'] as const),
] as const;

type Deltas = Record<(typeof deltaHeaders)[number], number>;

interface ComparisonRow {
  /** The conditions of its values: a colour without a curve may be known under others than the user has chosen. */
  conditions: ExportConditions;
  datetime: string;
  notes: string;
  standard?: ExportColorBlock;
  sample?: ExportColorBlock;
  deltas?: Deltas;
  displayStandard: string[];
  displaySample: string[];
}

export interface ComparisonCsvInput {
  display?: CsvDisplayFormat;
  rows: ComparisonRow[];
}

/**
 * The sample goes first in each call, and the order matters: a lighter sample has a positive dL,
 * and the CIE94 and CMC formulas weigh by one of the two colours, so a swap can change their
 * result.
 */
const deltasOf = (sample: Lab, standard: Lab): Deltas => ({
  ...componentDifferences(sample, standard),
  dE2000: ColorDelta.compare('de_2000', sample, standard),
  dE76: ColorDelta.compare('de_76', sample, standard),
  dE94g: ColorDelta.compare('de_94_gfx', sample, standard),
  dE94t: ColorDelta.compare('de_94_textiles', sample, standard),
  dECMC11: ColorDelta.compare('de_cmc_11', sample, standard),
  dECMC21: ColorDelta.compare('de_cmc_21', sample, standard),
});

/**
 * If anything here throws, the caller loses the batch and both sets of Labs together, and
 * collectColor then reads each side on its own.
 */
function readLabs({ sampleWrapper, standardWrapper }: ExportedComparison, opts: ExportOpts) {
  const { illuminant, observer, targetBatch } = opts;
  const pair = readPair(sampleWrapper, standardWrapper, { illuminant, observer, batch: targetBatch });
  return { batch: pair.batch, labs: pair.labs(), d50Labs: pair.labsUnder(standardConditions) };
}

/** One row for each comparison, with both colours and their differences. */
export function collectComparisonCsvInput(
  comparisons: readonly (ExportedComparison | null | undefined)[],
  opts: ExportOpts,
): ComparisonCsvInput {
  const rows = comparisons.flatMap((comparison) => {
    if (!comparison) return [];
    const { standardWrapper, sampleWrapper } = comparison;
    // The empty defaults let the code below index into Labs that the pair could not give.
    const { batch, labs = [], d50Labs = [] } = readOrSkip(() => readLabs(comparison, opts)) ?? {};
    // Beside a paint without a curve a scan still has its own.
    const shared = { ...opts, targetBatch: batch ?? opts.targetBatch };
    // Index 0 is the sample and index 1 the standard, as readLabs passes them to readPair.
    const sample = collectColor(sampleWrapper, shared, { lab: labs[0], d50Lab: d50Labs[0], role: 'sample' });
    const standard = collectColor(standardWrapper, shared, {
      lab: labs[1],
      d50Lab: d50Labs[1],
      role: 'standard',
    });
    // The conditions are those of the standard's Lab, then of the sample's, then of the options.
    // With 10° chosen and a standard known only under 2°, the row says 2. Differences need both
    // Labs.
    return {
      conditions: conditionsOf(standard.lab ?? sample.lab ?? opts),
      datetime: comparison.locallyCreatedAt ?? '',
      notes: onOneLine(comparison.extra_data?.notes ?? ''),
      standard: standard.block,
      sample: sample.block,
      deltas: sample.lab && standard.lab && deltasOf(sample.lab, standard.lab),
      displayStandard: standard.displayValues,
      displaySample: sample.displayValues,
    };
  });
  return { display: displayOf(opts), rows };
}

const withPrefix = (prefix: string, headers: readonly string[]) => headers.map((header) => prefix + header);

export function buildComparisonCsv({ display, rows }: ComparisonCsvInput): CsvTable {
  // A curve on either side adds reflectance columns for both, 62 in all.
  const hasCurves = rows.some(({ standard, sample }) => hasCurve(standard) || hasCurve(sample));
  // Both sides share one list, so the std_ and smp_ columns differ in nothing but the prefix.
  const sideHeaders = [...identityHeaders, ...colorHeaders(display)];
  return {
    headers: [
      'datetime',
      'notes',
      'illuminant',
      'observer',
      ...withPrefix('std_', sideHeaders),
      ...withPrefix('smp_', sideHeaders),
      ...deltaHeaders,
      ...(hasCurves ? ['std_', 'smp_'].flatMap((prefix) => withPrefix(prefix, reflectanceHeaders)) : []),
    ],
    rows: rows.map(
      ({ conditions, datetime, notes, standard, sample, deltas, displayStandard, displaySample }) => [
        spreadsheetDateTime(datetime),
        notes,
        conditions.illuminant,
        String(conditions.observerDegrees),
        ...identityCells(standard),
        ...colorCells(standard, display, displayStandard),
        ...identityCells(sample),
        ...colorCells(sample, display, displaySample),
        ...deltaHeaders.map((header) => fixed(deltas?.[header], 4)),
        ...(hasCurves ? [standard, sample].flatMap(reflectanceCells) : []),
      ],
    ),
  };
}
