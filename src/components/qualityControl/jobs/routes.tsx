import { strings } from '@/i18n/strings';
import { none, plain } from '@/navigation/headers';
import { type HeaderOptions, paramsOf, type Routes } from '@/navigation/route';
import { menuButton } from '../kit/headerButtons';
import { JobDetailScreen } from './detail/JobDetailScreen';
import { QCJobsList } from './list/QCJobsList';
import { PublishedJobDetail } from './published/PublishedJobDetail';
import { EditInstrumentFamilyScreen } from './settings/EditInstrumentFamilyScreen';
import { JobColorFormatScreen } from './settings/JobColorFormatScreen';
import { whenWhole } from './whenWhole';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `redirect`: where an invitation leads, once the job has come down. */
    Jobs: { redirect?: 'PublishedJobDetail'; jobUUID?: string } | undefined;
    /** `settingsOnly`: of a published job, whose parts can't be changed any more. */
    JobDetail: { jobUUID: string; settingsOnly?: boolean };
    PublishedJobDetail: { jobUUID: string };
    EditInstrumentFamily: { jobUUID: string };
    JobColorFormat: { jobUUID: string };
  }
}

/** Pages join their menus to it. */
const menu: HeaderOptions = { headerRight: menuButton };

/** Stands in the tab, all other pages above it. */
export const jobListRoutes: Routes = { Jobs: { screen: QCJobsList, options: none } };

export const jobRoutes: Routes = {
  JobDetail: {
    screen: whenWhole(JobDetailScreen),
    options: plain(
      (props) => (paramsOf(props).settingsOnly ? strings.quality_control.job_settings : 'Job Detail'),
      menu,
    ),
  },
  PublishedJobDetail: { screen: whenWhole(PublishedJobDetail), options: plain('Job Detail', menu) },
  EditInstrumentFamily: {
    screen: EditInstrumentFamilyScreen,
    options: plain(() => strings.quality_control.instrument_family),
  },
  JobColorFormat: {
    screen: JobColorFormatScreen,
    options: plain(() => strings.settings.color_format),
  },
};
