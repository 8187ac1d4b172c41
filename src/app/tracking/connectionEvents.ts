/*
 * Builds the events about connecting and calibrating an instrument. The calibration and error
 * methods only shape their properties and pass them to trackConnectionEvent, which merges them
 * with the instrument's summary and the diagnostic context. A successful connection also uploads
 * the instrument to the user's account, as a side effect of building that event.
 */
import { appEnvironment } from '../environment';
import type { ConnectionErrorInfo } from '../state/DeviceConnectionStatus';
import { store } from '../state/store';
import type { Properties } from './analyticsEvent';
import { ConnectionEventType, EventType } from './eventTypes';
import { colorimeterSummary } from './summaries/deviceSummaries';
import { diagnosticContext, trackEvent } from './trackEvent';
import type { TrackedInstrument } from './trackedRecords';

type Device = TrackedInstrument | null | undefined;

/** The account keeps a list of its instruments. */
function uploadInstrument(summary: Properties): void {
  const { currentUser } = appEnvironment();
  // An anonymous account gets no list of instruments, so nothing is posted for it.
  if (currentUser.isAnonymous) return;
  const { auth_service } = store.getState().app.serviceURLs;
  currentUser.fetchHelper
    .post(`${auth_service}/api/users/_colorSensors`, { ...summary, created_at: new Date().toISOString() })
    .catch(() => undefined);
}

function trackConnectionEvent(
  connectionEventType: ConnectionEventType,
  device: Device,
  properties: Properties = {},
  numbers: Properties = {},
): void {
  trackEvent(EventType.ConnectionEvent, () => {
    // Properties with a deviceContextSource already describe an instrument. The summary then stays
    // empty, so that it cannot mix in values of the device passed here.
    const knownDevice = properties.deviceContextSource ? undefined : device;
    const [texts, volts] = colorimeterSummary(knownDevice);
    const isConnected =
      connectionEventType === ConnectionEventType.ConnectionAttemptCompleted &&
      properties.outcome === 'success';
    if (isConnected) uploadInstrument({ ...texts, ...volts });
    // Later spreads win: the caller's properties override the context and the summary's texts, but
    // neither the event type nor the volts can be overridden by them.
    return {
      ...diagnosticContext(properties, device),
      ...texts,
      ...properties,
      connectionEventType,
      ...volts,
      ...numbers,
    };
  });
}

export const connectionEvents = {
  trackConnectionEvent,
  onCalibrationComplete: (device: Device, success: boolean, properties?: Properties) =>
    trackConnectionEvent(ConnectionEventType.Calibration, device, {
      ...properties,
      calibrationSuccess: String(success),
    }),
  onCalibrationFailed: (device: Device, properties?: Properties) =>
    trackConnectionEvent(ConnectionEventType.CalibrationFailed, device, properties),
  onCalibrationRetryError: (device: Device, properties?: Properties) =>
    trackConnectionEvent(ConnectionEventType.CalibrationRetryError, device, properties),

  trackConnectionError({ code, message, data, deviceContext }: ConnectionErrorInfo): void {
    const androidErrorCode = data?.android_error_code;
    // No device is passed, since the context was taken with the error or is gathered now. The code
    // is compared with undefined, so that an error code of 0 is still sent, as "0".
    trackConnectionEvent(ConnectionEventType.ConnectionError, undefined, {
      ...(deviceContext ?? diagnosticContext({})),
      errorCode: code,
      errorMessage: message,
      ...(androidErrorCode !== undefined && { androidErrorCode: String(androidErrorCode) }),
      ...(data?.cause_class && { errorCauseClass: data.cause_class }),
      ...(data?.cause_message && { errorCauseMessage: data.cause_message }),
    });
  },
};
