/*
 * Works out the analysis data of a standard's scans in each render and hands that one result to
 * two tabs, one with charts and one with the scans themselves. Both get the same selected index,
 * so a scan picked in the second tab is also the selected one in the first. The selection isn't
 * kept here: it comes in as a prop, and a choice goes back out through onSelectScan.
 */
import type { ColorReading } from '@/color/ColorReading';
import { strings } from '@/i18n/strings';
import { standardScanData } from '@/qc/analysis/standardScanData';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { CustomTabView } from '@/ui/tabs/CustomTabView';
import { AnalysisTabBar } from '../kit/AnalysisTabBar';
import { StandardChartsTab } from './StandardChartsTab';
import { StandardScansTab } from './StandardScansTab';

interface StandardTabsProps {
  jobStep: QCJobStep;
  job?: QCJob;
  scans: readonly ColorReading[];
  selectedScanIndex?: number;
  onSelectScan(index: number): void;
}

/** What the scans of a standard have in common, and what not. */
export function StandardTabs({ jobStep, job, scans, selectedScanIndex, onSelectScan }: StandardTabsProps) {
  // Calculated above the tabs, so that both screens rest on the same figures.
  const scanData = standardScanData({ scans, jobStep, job });
  const { quality_control: texts } = strings;
  return (
    <CustomTabView
      Bar={AnalysisTabBar}
      routes={[
        {
          key: 'charts',
          title: texts.define_standard_tab_charts,
          // Gets no onSelectScan: the charts are told the selection but can't change it.
          screen: () => (
            <StandardChartsTab
              jobStep={jobStep}
              job={job}
              scans={scans}
              selectedScanIndex={selectedScanIndex}
              scanData={scanData}
            />
          ),
        },
        {
          key: 'scans',
          title: texts.define_standard_tab_scans,
          screen: () => (
            <StandardScansTab
              scanData={scanData}
              selectedScanIndex={selectedScanIndex}
              onSelectScan={onSelectScan}
            />
          ),
        },
      ]}
    />
  );
}
