import { strings } from '@/i18n/strings';
import type { JobAnalysis } from '@/qc/analysis/JobAnalysis';
import { CustomTabView } from '@/ui/tabs/CustomTabView';
import { AnalysisTabBar } from '../kit/AnalysisTabBar';
import { HistoryTab, type RunCallbacks } from './history/HistoryTab';
import { useJobAnalysis } from './useJobAnalysis';

type AnalysisTabsProps = Omit<JobAnalysis, 'isJudging'> & RunCallbacks;

/** What the runs of a published job have come to. */
export function AnalysisTabs({ onViewRun, onViewRunPart, onDiscardRun, ...published }: AnalysisTabsProps) {
  const analysis = useJobAnalysis(published);
  return (
    <CustomTabView
      Bar={AnalysisTabBar}
      routes={[
        {
          key: 'history',
          title: strings.quality_control.analysis_tab_history,
          screen: () => <HistoryTab {...analysis} {...{ onViewRun, onViewRunPart, onDiscardRun }} />,
        },
      ]}
    />
  );
}
