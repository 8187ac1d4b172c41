import { accountEvents } from './accountEvents';
import { getSubTypeKey } from './analyticsEvent';
import { connectionEvents } from './connectionEvents';
import { scanEvents } from './scanEvents';
import { surveyEvents } from './surveyEvents';
import { tolvaneEvents } from './tolvaneEvents';
import { analyticsClient, captureException, trackEventForCurrentUser, trackScreenView } from './trackEvent';
import { setUser, trackMDMStatus } from './trackUser';
import { usageEvents } from './usageEvents';

/** Tells the analytics service what happens in the app. Nobody waits for it, and it never fails its caller. */
export const appTracker = {
  setUser,
  trackMDMStatus,
  trackEventForCurrentUser,
  trackScreenView,
  captureException,
  /** Sends what waits. To be called at the end of a test, which the wait would keep from ending. */
  flushPostHog: analyticsClient.flush,
  getSubTypeKey,
  ...accountEvents,
  ...connectionEvents,
  ...scanEvents,
  ...surveyEvents,
  ...tolvaneEvents,
  ...usageEvents,
};
