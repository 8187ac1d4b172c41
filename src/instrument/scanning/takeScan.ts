/*
 * Requests a scan, stores how long it took and reports it to tracking before returning the
 * reading. If the request fails, the error goes to the caller and nothing is stored or tracked.
 */
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorReadingCaptureType } from '@/app/tracking/eventTypes';
import type { ColorReading } from '@/color/ColorReading';
import { DeviceScanManager, type ScanRequestOptions } from '../DeviceScanManager';
import { setScanDuration } from '../scanDuration';

/** A scan for the page that the user is on. */
export async function takeScan(
  options: ScanRequestOptions,
  captureType: ColorReadingCaptureType,
  extraAnalyticsAttrs?: Record<string, string>,
): Promise<ColorReading> {
  const startedAt = Date.now();
  const reading = await DeviceScanManager.requestColorScan(options);
  // Needs no await, since `setScanDuration` swallows storage errors and the reading shouldn't wait
  // for it.
  void setScanDuration(reading.serial, Date.now() - startedAt);
  appTracker.colorScanned(reading, captureType, extraAnalyticsAttrs);
  return reading;
}
