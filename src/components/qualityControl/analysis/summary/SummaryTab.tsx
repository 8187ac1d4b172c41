/*
 * Builds the summary page of a job: its details, the instrument, a range bar, and the run
 * statistics and key figures of the chosen range. The selected range goes straight to the bar but
 * reaches the figures deferred, so the bar answers at once while the heavier part follows.
 * RangeFigures narrows the runs to that range, builds the sections from them and turns a press on
 * a figure into a chart page for the parent to open. Skeletons stand in while there is no range
 * yet or results are awaited.
 */
import { useDeferredValue } from 'react';
import { StyleSheet } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { strings } from '@/i18n/strings';
import { awaitsResults } from '@/qc/analysis/awaitsResults';
import { buildSummaryMetric } from '@/qc/analysis/buildSummaryMetric';
import type { ChartDataPage } from '@/qc/analysis/ChartDataPage';
import { completedRuns } from '@/qc/analysis/completedRuns';
import type { DataRange, RangeChoice } from '@/qc/analysis/DataRange';
import type { AnalysedPart, JobAnalysis } from '@/qc/analysis/JobAnalysis';
import {
  buildSummaryPartSections,
  type KeyFigure,
  type SummaryPartSection,
} from '@/qc/analysis/summarySections';
import { toleranceMatrix } from '@/qc/analysis/toleranceMatrix';
import { trendRuns } from '@/qc/analysis/trendRuns';
import { summaryJobStats } from '@/qc/judging/summarizeRuns';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { TabScrollView } from '../../kit/TabScrollView';
import { useLazyUnmountDiscipline } from '../../kit/useLazyUnmountDiscipline';
import { DataRangeBar } from '../DataRangeBar';
import { InstrumentCard } from './InstrumentCard';
import { JobMetaCard } from './JobMetaCard';
import { KeyFigures } from './KeyFigures';
import { StatsButton } from './StatsButton';
import { KpiGridSkeleton, StatsSkeleton } from './skeletons';
import { ToleranceMatrixCard } from './ToleranceMatrixCard';

/** The table of all results is held back. */
const showsMatrix: boolean = false;

/**
 * The page opens nothing by itself; it asks its parent through these.
 */
export interface SummaryCallbacks {
  onViewPart(part: AnalysedPart): void;
  onViewRunPart(run: QCJobRun, partUUID: string): void;
  onViewChartData(page: ChartDataPage): void;
}

interface SummaryTabProps extends JobAnalysis, RangeChoice, SummaryCallbacks {
  onViewHistory(): void;
}

/** What a job is, how its runs went, and a figure for each of its limits. */
export const SummaryTab = (props: SummaryTabProps) =>
  useLazyUnmountDiscipline() ? <Summary {...props} /> : null;

/**
 * Split from SummaryTab so that its hooks run only while the tab is built. After each mount the
 * deferred range therefore starts again at undefined, and the skeletons come first.
 */
function Summary(props: SummaryTabProps) {
  const { job, jobRuns, jobSteps, selectedRange, onRangeChange, onViewPart } = props;
  // The page stands there before its figures do, and keeps those of the last range until the next are drawn.
  const shownRange = useDeferredValue<DataRange | undefined>(selectedRange, undefined);
  const { section_job_details, section_job_run_summary } = strings.quality_control;
  return (
    <TabScrollView>
      <QCSectionHeader title={section_job_details} style={styles.first} />
      <JobMetaCard job={job} jobSteps={jobSteps} onViewPart={onViewPart} />
      <InstrumentCard job={job} jobRuns={jobRuns} />
      <QCSectionHeader title={section_job_run_summary} />
      <DataRangeBar
        runs={completedRuns(jobRuns)}
        selectedRange={selectedRange}
        onRangeChange={onRangeChange}
      />
      {shownRange ? <RangeFigures {...props} range={shownRange} /> : <FiguresToCome />}
    </TabScrollView>
  );
}

/**
 * Used for both waits, for the deferred range and for results, so going from one to the other
 * changes nothing on the screen.
 */
const FiguresToCome = () => (
  <>
    <StatsSkeleton />
    <KpiGridSkeleton />
  </>
);

/**
 * The range here is the deferred one. selectedRange still travels along in props and may already
 * be ahead of it, so the figures have to be built from range alone or they would mix two ranges.
 */
function RangeFigures({ range, ...props }: SummaryTabProps & { range: DataRange }) {
  const { jobRuns, jobRunSteps, jobSteps, isJudging } = props;
  const { onViewHistory, onViewRunPart, onViewChartData } = props;
  const { email } = useCurrentUser();
  const runs = trendRuns(jobRuns, range);
  // Stays below useCurrentUser, because hooks must run in the same order on each render.
  if (awaitsResults(runs, { isJudging, jobRunSteps })) return <FiguresToCome />;

  const sections = buildSummaryPartSections(runs, jobRunSteps, jobSteps);
  // Turns a pressed figure into the data of a chart page. The part is named only if there are
  // several sections; with a single one partName is undefined.
  const explain = (figure: KeyFigure, { part, partName }: SummaryPartSection) =>
    onViewChartData(
      buildSummaryMetric({
        figure,
        partName: sections.length > 1 ? partName : undefined,
        range,
        runCount: runs.length,
        email,
        // The chart hands back only the run that was pressed, so the part is bound here.
        onPressRun: (run) => onViewRunPart(run, part.uuid),
      }),
    );
  // summaryJobStats gets all runs together with the range, not the runs narrowed above. The key on
  // KeyFigures mounts the cards anew when the short title of the range changes; ranges with the
  // same short title keep their cards.
  return (
    <>
      <StatsButton
        stats={summaryJobStats({ jobRuns, jobRunSteps, selectedRange: range })}
        onPress={onViewHistory}
      />
      <KeyFigures key={range.shortTitle} sections={sections} onFigurePress={explain} />
      {showsMatrix && <ToleranceMatrixCard matrix={toleranceMatrix(runs, { jobRunSteps, jobSteps })} />}
    </>
  );
}

const styles = StyleSheet.create({ first: { paddingTop: 0 } });
