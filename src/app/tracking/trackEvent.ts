/*
 * Sends events, screen views and exceptions through one shared analytics client. An event goes
 * from trackEvent to sendEvent, which merges user, device and own properties, has analyticsEvent
 * shape them and captures the result. The user is module state, so setTrackedUser has to run
 * before events can carry that user. All three kinds run inside neverFail, so a failure while one
 * is put together loses it without reaching the caller.
 */
import { analytics } from '@/platform/analytics';
import { settings } from '@/platform/settings';
import { type AppEnvironment, appEnvironment } from '../environment';
import { analyticsEvent, analyticsVersion, type Properties } from './analyticsEvent';
import { EventType } from './eventTypes';
import { exceptionFilter } from './exceptionFilter';
import { userSummary } from './summaries/accountSummaries';
import { deviceInfoSummary } from './summaries/deviceSummaries';
import type { TrackedInstrument } from './trackedRecords';

/**
 * The filter stands after the spread so that it replaces an onEvent from the settings.
 */
export const analyticsClient = analytics.create({ ...settings.analytics, onEvent: exceptionFilter });

let trackedUser: AppEnvironment['currentUser'] | undefined;

export const setTrackedUser = (user: AppEnvironment['currentUser'] | undefined): void => {
  trackedUser = user;
};

/** The user's own data is read anew for every event. */
export const userProperties = (): Properties => ({
  analyticsVersion,
  ...userSummary(trackedUser),
});

/** What is known of an instrument, unless the event's own properties tell it. */
export function diagnosticContext(own: Properties, device?: TrackedInstrument | null): Properties {
  // With a source of its own, the event describes the instrument itself, and mixing in the current
  // context could contradict it.
  if (own.deviceContextSource) return {};
  return appEnvironment().connectionManager.getDiagnosticContext(device);
}

async function deviceProperties(): Promise<Properties> {
  const [texts, numbers] = await deviceInfoSummary();
  return { ...texts, ...numbers };
}

/**
 * For these two types sendEvent skips the device summary and so has nothing to wait for.
 */
const bringsDiagnosticContext = (type: EventType) =>
  type === EventType.ConnectionEvent || type === EventType.ScanError;

/** An event that cannot be made is lost: tracking never disturbs the app. */
export const neverFail = (work: () => Promise<void>): Promise<void> => work().catch(() => undefined);

/** Resolves when the client has the event. */
export const sendEvent = (type: EventType, describe: () => Properties): Promise<void> =>
  neverFail(async () => {
    // Runs before the first await, so the properties show the state at the time of the call.
    // Inside the async function a throw becomes a rejection, which neverFail swallows.
    const own = describe();
    const device = bringsDiagnosticContext(type) ? {} : await deviceProperties();
    // Later spreads win: the event's own properties override those of the device, and these
    // override the user's.
    const { name, properties } = analyticsEvent(type, { ...userProperties(), ...device, ...own });
    analyticsClient.capture(name, properties);
  });

export const trackEvent = (type: EventType, describe: () => Properties): void =>
  void sendEvent(type, describe);

export const trackEventForCurrentUser = (
  type: EventType,
  text: Properties = {},
  numbers: Properties = {},
): void => trackEvent(type, () => ({ ...text, ...numbers }));

export const trackScreenView = (screenName: string, properties: Properties = {}): void =>
  void neverFail(async () => {
    const device = await deviceProperties();
    analyticsClient.screen(screenName, { ...userProperties(), ...device, ...properties });
  });

export const captureException = (error: unknown, context: Properties = {}): void =>
  void neverFail(async () =>
    analyticsClient.captureException(error, {
      ...userProperties(),
      ...diagnosticContext(context),
      ...context,
    }),
  );
