/*
 * Turns the collected results of a job into headers and text cells for a CSV table. Runs, parts
 * and limits are flattened in the order they arrive, with the data of run and part repeated on
 * each row. Headers and cells are matched by position alone, so a column has to be added at the
 * same place in both.
 */
import type { CsvTable } from '@/export/csv/colorCsv';
import { fixed } from '@/export/csv/csvCells';
import { judgedDecimals } from '../../judging/judgedDecimals';
import type { JobCsvInput } from './collectJobCsvInput';
import type { ToleranceRow } from './toleranceRowsForStep';

/**
 * These columns are in each export; those of the color format are appended after them, which keeps
 * their positions fixed.
 */
export const QC_CSV_HEADERS = [
  'Job Name',
  'Run Number',
  'Run Completed At',
  'Inspector',
  'Part Number',
  'Part Name',
  'Tolerance Kind',
  'Metric',
  'Statistic',
  'Illuminant',
  'Observer',
  'CMYK Profile',
  'Rendering Intent',
  'Warn Limit',
  'Fail Limit',
  'Delta',
  'Result',
  'Standard Value',
  'Sample Value',
  'Standard L',
  'Standard a',
  'Standard b',
  'Sample L',
  'Sample a',
  'Sample b',
  'Sample Scan Count',
  'Run UUID',
  'Part UUID',
  'Tolerance ID',
];

/**
 * Null alone becomes an empty cell; a 0 is written as "0".
 */
const text = (value: string | number | null): string => (value === null ? '' : String(value));

/** The decimals of differences and of the values behind them. */
const decimalsOf: Record<ToleranceRow['kind'], number> = { gloss: 1, cmyk: 2, deltaE: 4, component: 4 };

/**
 * All standard columns come before the sample ones, as in the cells. A format with a single
 * channel gets its title without a label.
 */
function displayHeaders({ display }: JobCsvInput): string[] {
  if (!display) return [];
  const { title, channelLabels } = display;
  return ['Standard', 'Sample'].flatMap((color) =>
    channelLabels.map((label) => `${color} ${title}${channelLabels.length > 1 ? `-${label}` : ''}`),
  );
}

type Run = JobCsvInput['runs'][number];

/**
 * The order of this list is that of the headers. Differences may need other decimals than the
 * values beside them, so only the delta asks judgedDecimals.
 */
function cellsOf(row: ToleranceRow, part: Run['parts'][number], run: Run, { jobName, display }: JobCsvInput) {
  const usual = decimalsOf[row.kind];
  const value = (number: number | null, decimals = usual) => fixed(number ?? undefined, decimals);
  const coordinates = (lab: ToleranceRow['standardLab']) =>
    [lab?.L, lab?.a, lab?.b].map((it) => fixed(it, 4));
  // Goes by the labels and not by the values, so that a missing color still fills its columns with
  // empty cells and later ones don't shift. Without a display format there are no cells, just as
  // there are no headers.
  const displayed = (values: readonly string[]) =>
    display?.channelLabels.map((_, index) => values[index] ?? '') ?? [];
  return [
    jobName,
    text(run.runNumber),
    text(run.completedAtISO),
    text(run.inspector),
    text(part.partNumber),
    part.partName,
    row.kind,
    row.metric,
    row.stat,
    text(row.illuminant),
    text(row.observer),
    text(row.cmykProfile),
    text(row.cmykIntent),
    text(row.warn),
    text(row.fail),
    value(row.delta, judgedDecimals(row.delta, row, usual)),
    row.result,
    value(row.standardValue),
    value(row.sampleValue),
    ...coordinates(row.standardLab),
    ...coordinates(row.sampleLab),
    text(part.scanCount),
    run.uuid,
    part.uuid,
    row.toleranceId,
    ...displayed(row.displayStandard),
    ...displayed(row.displaySample),
  ];
}

/** One row for each limit of each part in each run. */
export const buildJobCsv = (input: JobCsvInput): CsvTable => ({
  headers: [...QC_CSV_HEADERS, ...displayHeaders(input)],
  rows: input.runs.flatMap((run) =>
    run.parts.flatMap((part) => part.rows.map((row) => cellsOf(row, part, run, input))),
  ),
});
