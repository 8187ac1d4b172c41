/*
 * Registers two pages for runs, each with its header, and merges their params into the app-wide
 * `RouteParams`, so that the names and params are known to the type checker.
 */
import { strings } from '@/i18n/strings';
import { plain } from '@/navigation/headers';
import { paramsOf, type Routes } from '@/navigation/route';
import { menuButton } from '../kit/headerButtons';
import { QCJobRunScreen } from './run/QCJobRunScreen';
import { UnfinishedRunsScreen } from './unfinished/UnfinishedRunsScreen';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `forceShowMenu`: whether the run can be shared. */
    JobRun: {
      jobUUID: string;
      jobRunUUID: string;
      /**
       * The part to start with; only its first value counts while the run is shown.
       */
      initialJobStepUUID?: string;
      /**
       * Without it the header reads "Job Run".
       */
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
      headerRight: menuButton,
    }),
  },
  UnfinishedRuns: {
    screen: UnfinishedRunsScreen,
    options: plain(() => strings.quality_control.unfinished_runs_title),
  },
};
