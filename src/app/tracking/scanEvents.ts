/*
 * Turns scans and scan errors into events. colorScanned is the entry for a scan: it drops repeats,
 * reports the first scan, counts the scan for the app review and hands it to trackColorReading,
 * which reports it in detail for some instruments only. The last scan and the flag for the first
 * one are module state, shared by all callers.
 */
import type { ColorReading } from '@/color/ColorReading';
import { appEnvironment } from '../environment';
import { updateAppReviewState } from '../review/updateAppReviewState';
import { store } from '../state/store';
import type { Properties } from './analyticsEvent';
import { ColorReadingCaptureType, EventType } from './eventTypes';
import { colorReadingSummary } from './summaries/colorReadingSummary';
import { diagnosticContext, trackEvent } from './trackEvent';

/** Instruments whose scans are reported one by one. */
const reportedDeviceTypes: (string | undefined)[] = ['color_zephor_3', 'brantix_3'];

/** Two screens may report one and the same scan. */
const sameScanMs = 500;

let lastScan = { at: 0, hex: '' };
let hasScanned = false;

/** The connected instrument, else the last one. */
function currentInstrument() {
  const { connectedDeviceInfo, lastConnectedDevice } = store.getState().device;
  return {
    deviceModel: connectedDeviceInfo?.model.name ?? lastConnectedDevice?.deviceModel,
    serial: connectedDeviceInfo?.serial ?? lastConnectedDevice?.serial,
  };
}

function trackColorReading(
  reading: ColorReading,
  captureType = ColorReadingCaptureType.Unspecified,
  properties: Properties = {},
): void {
  // Other instruments stop here, though colorScanned has already counted their scans.
  if (!reportedDeviceTypes.includes(currentInstrument().deviceModel)) return;
  trackEvent(EventType.ColorReadingCaptured, () => {
    const [texts, numbers] = colorReadingSummary(reading);
    return { colorReadingCaptureType: captureType, ...properties, ...texts, ...numbers };
  });
}

export const scanEvents = {
  trackColorReading,

  /** Once for every scan that the instrument returned. */
  colorScanned(
    reading: ColorReading,
    captureType = ColorReadingCaptureType.Unspecified,
    properties: Properties = {},
  ): void {
    const scan = { at: Date.now(), hex: reading.toLab()?.hex() ?? '' };
    // With the same hex, a report at 499 ms is a repeat and one at 500 ms a new scan. A repeat
    // does not replace lastScan, so the window runs from the first report and repeats cannot
    // extend it.
    if (scan.hex === lastScan.hex && scan.at - lastScan.at < sameScanMs) return;
    lastScan = scan;

    if (!hasScanned) {
      // Set before the event is tracked and not reset here, so the event goes out once for as long
      // as the module lives.
      hasScanned = true;
      const { deviceModel = 'unknown', serial = '' } = currentInstrument();
      trackEvent(EventType.FirstSuccessfulScanOfSession, () => ({
        colorReadingCaptureType: captureType,
        deviceModel,
        serial,
      }));
    }
    updateAppReviewState.incrementScans().catch(() => undefined);
    trackColorReading(reading, captureType, properties);
  },

  // The diagnostic context comes after the caller's properties and wins over them, and
  // scanErrorCode wins over both.
  trackScanError: (scanErrorCode: string, properties: Properties = {}) =>
    trackEvent(EventType.ScanError, () => ({
      ...properties,
      ...diagnosticContext(properties, appEnvironment().connectionManager.connectedDevice),
      scanErrorCode,
    })),
};
