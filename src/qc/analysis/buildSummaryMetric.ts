/*
 * Turns a key figure into the page that explains it. The tolerance entry decides the title, unit,
 * decimals, levels and both paragraphs of the explanation, while the points of the figure become
 * the rows, in the order they come in. Nothing is calculated here: the value is passed on as it
 * is, also when it is null.
 */
import { strings } from '@/i18n/strings';
import type { QCJobRun } from '../records/QCJobRun';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { toleranceCardLabel, toleranceTypeLabel, toleranceValueDigits } from '../settings/toleranceLabels';
import type { ChartDataPage } from './ChartDataPage';
import type { DataRange } from './DataRange';
import type { KeyFigure } from './summarySections';

interface SummaryMetric {
  figure: KeyFigure;
  /** Only where there are several parts. */
  partName?: string;
  range: DataRange;
  /** Counts all finished runs in the range, also those without a value. */
  runCount: number;
  /** The address of the signed-in user. */
  email?: string;
  onPressRun(run: QCJobRun): void;
}

function whatItIs(entry: ToleranceEntry): string {
  const unit = toleranceTypeLabel(entry);
  // There is no default, so a new kind of tolerance needs its own case here to get a text.
  switch (entry.kind) {
    case 'deltaE':
      return `${unit} is the overall color difference from the standard.`;
    case 'component':
      return `${unit} is the difference from the standard on that single channel.`;
    case 'cmyk':
      return `${unit} is the ink difference from the standard, with both colors converted through the tolerance’s CMYK profile.`;
    case 'gloss':
      return 'ΔGU is the gloss difference from the standard’s target, in Gloss Units.';
  }
}

/**
 * Any stat other than centroid gets the text for the worst scan. The range arrives as a phrase
 * that fits into the sentence, such as "the last 10 runs".
 */
const howItIsFound = ({ stat }: ToleranceEntry, range: string): string =>
  stat === 'centroid'
    ? `Centroid (x̄) averages the part’s scans into a single measurement and takes its difference from the standard — the part’s typical deviation. Each row is one run’s centroid value for this part. The headline value is the mean across ${range}.`
    : `Worst Scan is the single scan furthest from the standard — the value a worst-scan tolerance checks. Each row is one run’s worst scan for this part. The headline value is the worst scan across ${range}.`;

function historyOf(run: QCJobRun, email?: string): string[] {
  const { run_completed_header, run_performed_by, run_performed_by_you } = strings.quality_control;
  const completed = run_completed_header({ date: run.shortCompletedAt.trim() });
  // Without an owner, only the line with the date remains.
  if (!run.owner) return [completed];
  // Without an email the comparison fails, and the owner is shown as stored.
  return [completed, run_performed_by({ who: run.owner === email ? run_performed_by_you : run.owner })];
}

/** The page behind a key figure. Its texts are English in every language. */
export function buildSummaryMetric(metric: SummaryMetric): ChartDataPage {
  const { figure, partName, range, runCount, email, onPressRun } = metric;
  const { entry, value, points } = figure;
  // A missing part name is filtered out of the title, so no separator is left at its start. The
  // explanation names runCount runs, which can be more than there are rows: with 10 runs and 8
  // points it says 10.
  return {
    title: [partName, toleranceCardLabel(entry)].filter(Boolean).join(' · '),
    value,
    unit: toleranceTypeLabel(entry),
    decimals: toleranceValueDigits(entry),
    warnLevel: entry.warn,
    failLevel: entry.fail,
    explanation: [whatItIs(entry), howItIsFound(entry, range.phrase(runCount))],
    rows: points.map((point) => ({
      ...point,
      sublabels: historyOf(point.run, email),
      onPress: () => onPressRun(point.run),
    })),
  };
}
