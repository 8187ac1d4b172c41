import type { RefObject } from 'react';
import type { MeasuredRun } from '@/qc/exports/MeasuredRun';
import { shareReport } from '@/qc/exports/report/shareReport';
import { reportsAvailable, runShareActions } from '@/qc/exports/runShareActions';
import type { ActionItem } from '@/ui/actionMenu/ActionItem';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { ExportActionIcon } from '@/ui/icons/ExportActionIcon';
import { useRepeatedExports } from '../kit/useRepeatedExports';

/** The exports of a run for the share menu, and what its action menu offers. */
export function useRunShareActions(measured: MeasuredRun, shareMenu: RefObject<ShareActionsHandle | null>) {
  const shareActions = useRepeatedExports(runShareActions(measured), shareMenu);
  const icon = <ExportActionIcon />;
  const actions: ActionItem[] = [
    { key: 'share', title: 'Share As...', icon, onPress: () => shareMenu.current?.showShareActions() },
  ];
  if (reportsAvailable(measured.runSteps)) {
    // The menu stays open while the report is uploaded.
    const report = { icon, preventDefaultOnPress: true };
    actions.push(
      {
        ...report,
        key: 'job-report',
        title: 'Generate Color Quality Report',
        onPress: () => shareReport(measured, 'plain'),
      },
      {
        ...report,
        key: 'technical-job-report',
        title: 'Generate Technical Color Quality Report',
        onPress: () => shareReport(measured, 'technical'),
      },
    );
  }
  return { shareActions, actions };
}
