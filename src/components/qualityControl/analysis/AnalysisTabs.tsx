/*
 * Shows the analysis of a job's runs as tabs. The callbacks are split from the published records,
 * the records go through useJobAnalysis, and its result is spread into each screen. The range is
 * kept here, above the tabs, so that the summary and the trends show the same choice, while the
 * history gets no range.
 */
import { useState } from 'react';
import { strings } from '@/i18n/strings';
import { completedRuns } from '@/qc/analysis/completedRuns';
import { type DataRange, DataRanges } from '@/qc/analysis/DataRange';
import type { JobAnalysis } from '@/qc/analysis/JobAnalysis';
import { LazyShimmerProvider } from '@/ui/shimmer/LazyShimmerProvider';
import { CustomTabView } from '@/ui/tabs/CustomTabView';
import { BarBelowHead } from '../kit/ScrollingHead';
import { HistoryTab, type RunCallbacks } from './history/HistoryTab';
import { type SummaryCallbacks, SummaryTab } from './summary/SummaryTab';
import { CentroidDriftTab } from './trends/CentroidDriftTab';
import { useJobAnalysis } from './useJobAnalysis';

type AnalysisTabsProps = Omit<JobAnalysis, 'isJudging'> & RunCallbacks & SummaryCallbacks;

/** What the runs of a published job have come to. */
export function AnalysisTabs(props: AnalysisTabsProps) {
  // What is left after taking out the callbacks is the job's records, and only these go into the
  // analysis.
  const { onViewRun, onViewRunPart, onDiscardRun, onViewPart, onViewChartData, ...published } = props;
  const analysis = useJobAnalysis(published);
  // Starts with the first range in order of number; both tabs that change it write to this one
  // state.
  const [selectedRange, onRangeChange] = useState<DataRange>(DataRanges.byNumber[0]);
  // A single run drifts nowhere.
  const trends = {
    key: 'trends',
    title: strings.quality_control.analysis_tab_centroid_drift,
    screen: () => (
      <CentroidDriftTab {...analysis} selectedRange={selectedRange} onRangeChange={onRangeChange} />
    ),
  };
  // The trends stand between the summary and the history, and only from two completed runs on:
  // with one, an empty array is spread and two tabs remain.
  return (
    <LazyShimmerProvider>
      <CustomTabView
        Bar={BarBelowHead}
        routes={[
          {
            key: 'summary',
            title: strings.quality_control.analysis_tab_summary,
            // The name given to select has to be the key of the history's route below.
            screen: ({ select }) => (
              <SummaryTab
                {...analysis}
                selectedRange={selectedRange}
                onRangeChange={onRangeChange}
                onViewPart={onViewPart}
                onViewRunPart={onViewRunPart}
                onViewChartData={onViewChartData}
                onViewHistory={() => select('history')}
              />
            ),
          },
          ...(completedRuns(published.jobRuns).length > 1 ? [trends] : []),
          {
            key: 'history',
            title: strings.quality_control.analysis_tab_history,
            screen: () => (
              <HistoryTab
                {...analysis}
                onViewRun={onViewRun}
                onViewRunPart={onViewRunPart}
                onDiscardRun={onDiscardRun}
              />
            ),
          },
        ]}
      />
    </LazyShimmerProvider>
  );
}
