import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { plain } from '@/navigation/headers';
import { NavBarRightButtons } from '@/navigation/NavBarRightButtons';
import { paramsOf, type Routes } from '@/navigation/route';
import { QCJobRunScreen } from './run/QCJobRunScreen';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `forceShowMenu`: whether the run can be shared. */
    JobRun: {
      jobUUID: string;
      jobRunUUID: string;
      initialJobStepUUID?: string;
      title?: string;
      forceShowMenu?: boolean;
    };
    UnfinishedRuns: { jobUUID: string };
  }
}

export const runRoutes: Routes = {
  JobRun: {
    screen: QCJobRunScreen,
    options: plain((props) => String(paramsOf(props).title ?? 'Job Run'), {
      headerRight: () => <NavBarRightButtons menu hideBattery />,
    }),
  },
  UnfinishedRuns: {
    screen: coming('QualityControl'),
    options: plain(() => strings.quality_control.unfinished_runs_title),
  },
};
