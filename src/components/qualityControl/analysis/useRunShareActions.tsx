/*
 * Puts together what a measured run offers for export: the actions of the share menu, and a list
 * for the action menu with an entry that opens the share menu and up to two reports. Both reports
 * run through the same oneAtATime, and its busy state together with the kind started last decides
 * which entry shows a spinner.
 */
import { type RefObject, useState } from 'react';
import { showRequestFailure } from '@/app/alerts/showRequestFailure';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import type { MeasuredRun } from '@/qc/exports/MeasuredRun';
import { hasAllCurves, shareReport } from '@/qc/exports/report/shareReport';
import { reportsAvailable, runShareActions } from '@/qc/exports/runShareActions';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import type { ActionItem } from '@/ui/actionMenu/ActionItem';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { ExportActionIcon } from '@/ui/icons/ExportActionIcon';
import { iconSize } from '@/ui/icons/iconSize';
import { useRepeatedExports } from '../useRepeatedExports';

const reports = {
  plain: { key: 'job-report', title: 'Generate Color Quality Report' },
  technical: { key: 'technical-job-report', title: 'Generate Technical Color Quality Report' },
};

type ReportKind = keyof typeof reports;

/** The exports of a run for the share menu, and what its action menu offers. */
export function useRunShareActions(measured: MeasuredRun, shareMenu: RefObject<ShareActionsHandle | null>) {
  const shareActions = useRepeatedExports(runShareActions(measured), shareMenu);
  const { isBusy, oneAtATime } = useOneAtATime();
  // The busy state doesn't tell which report is being made. While 'technical' runs, only its entry
  // spins and 'plain' keeps its icon.
  const [newest, setNewest] = useState<ReportKind>();
  const icon = <ExportActionIcon />;

  const generate = (kind: ReportKind): Promise<void> =>
    oneAtATime(async () => {
      // Set inside the task and not at the press, so the spinner follows the report that really
      // starts.
      setNewest(kind);
      try {
        await shareReport(measured, kind);
      } catch (error) {
        // The retry goes through generate again, so it too takes its turn and sets the spinner.
        showRequestFailure(error, () => void generate(kind));
      }
    });
  const reportAction = (kind: ReportKind): ActionItem => ({
    ...reports[kind],
    icon: isBusy && newest === kind ? <Working /> : icon,
    // The menu stays open while the report is made and uploaded.
    preventDefaultOnPress: true,
    onPress: () => generate(kind),
  });

  const { runSteps } = measured;
  const actions: ActionItem[] = [
    { key: 'share', title: 'Share As...', icon, onPress: () => shareMenu.current?.showShareActions() },
  ];
  // The technical report has to pass both tests. A run that passes the first but lacks curves gets
  // two entries: share and the plain report.
  if (reportsAvailable(runSteps)) {
    actions.push(reportAction('plain'));
    if (hasAllCurves(measured)) actions.push(reportAction('technical'));
  }
  return { shareActions, actions };
}

const Working = () => (
  <ActivityIndicator color={themeProvider.colors.primary.content} style={{ width: iconSize(18) }} />
);
