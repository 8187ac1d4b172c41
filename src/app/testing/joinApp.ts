import { CurrentUser } from '@/account/CurrentUser';
import { checkWrapperForCZ3 } from '@/account/checkWrapperForCZ3';
import { getLastDeviceInfo } from '@/account/getLastDeviceInfo';
import { analyticsSummaries } from '@/account/summaries/analyticsSummaries';
import { updateAppReviewState } from '@/account/updateAppReviewState';
import { MeasurementModeManager } from '@/instrument/MeasurementModeManager';
import { type AppEnvironment, provideAppEnvironment } from '../environment';

/** Stands in for start-up in tests, with the real layers above but without screens. */
export const joinApp = (changes: Partial<AppEnvironment> = {}): void =>
  provideAppEnvironment({
    currentUser: CurrentUser,
    updateAppReviewState,
    getLastDeviceInfo,
    checkWrapperForCZ3,
    analyticsSummaries,
    measurementModes: MeasurementModeManager,
    navigate: () => {},
    logoutUser: async () => {},
    ...changes,
  });
