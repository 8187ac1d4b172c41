/*
 * Provides the handler behind a page's scan button. A press first finds a device that is ready,
 * which can take a while, then checks that nothing forbids a scan, reports the start and lets the
 * scan run on. A ref marks the hook as busy from the press until the scan has settled, so further
 * presses in between are dropped. Failures are tracked and shown to the user before the page's own
 * error handler is called.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { store } from '@/app/state/store';
import { appTracker } from '@/app/tracking/appTracker';
import { ColorReadingCaptureType } from '@/app/tracking/eventTypes';
import type { ColorReading } from '@/color/ColorReading';
import { toRecord, toText } from '@/lib/json';
import { ConnectionManager } from './ConnectionManager';
import { DeviceScanManager, type ScanRequestOptions } from './DeviceScanManager';
import { simulateScan } from './emulator/simulateScan';
import { errorCodeOf } from './errorCodeOf';
import { findReadyDevice } from './scanning/findReadyDevice';
import { takeScan } from './scanning/takeScan';
import { showScanErrorAlert } from './showScanErrorAlert';

export interface ScanningOptions extends ScanRequestOptions {
  onScanStarted(): void;
  onScan(reading: ColorReading): void;
  /** The user has been told by then. */
  onScanError?(error: unknown): void;
  /** Scan also with an instrument that wants to be calibrated. */
  ignoreCalibration?: boolean;
  extraAnalyticsAttrs?: Record<string, string>;
}

/** What a scan button on the page does. Presses that come too early are dropped without a word. */
export function useScanning({
  onScanStarted,
  onScan,
  onScanError,
  ignoreCalibration = false,
  ignoreCapDetection = false,
  disableCooldown = false,
  extraAnalyticsAttrs,
}: ScanningOptions) {
  const navigation = useNavigation();
  // A ref and not state: a second press must see the change at once, without waiting for a render.
  const isBusy = useRef(false);
  const release = () => {
    isBusy.current = false;
  };

  const scan = async () => {
    const options = { ignoreCapDetection, disableCooldown };
    // Taken before the scan, because the device may no longer be connected when an error has to be
    // tracked.
    const context = ConnectionManager.getDiagnosticContext(ConnectionManager.connectedDevice);
    try {
      const { AppTriggered } = ColorReadingCaptureType;
      // Releases as soon as the scan settles, with or without a reading, so the hook is free again
      // by the time onScan or the error handling runs.
      onScan(await takeScan(options, AppTriggered, extraAnalyticsAttrs).finally(release));
    } catch (error) {
      const errorMessage = toText(toRecord(error).message) ?? '';
      appTracker.trackScanError(errorCodeOf(error) ?? '', { ...context, errorMessage });
      showScanErrorAlert(error);
      onScanError?.(error);
    }
  };

  const handleStartScan = async () => {
    if (isBusy.current) return;
    if (SettingsManager.isSimulator) {
      simulateScan({ onScanStarted, onScan });
      return;
    }
    // Set before the first await; set after it, two quick presses would both get through.
    isBusy.current = true;
    // Focus is passed as a function, so it can be looked up during the wait and not just at the
    // press.
    const device = await findReadyDevice({ ignoreCalibration, isWanted: () => navigation.isFocused() });
    // Read after the wait, since the cooldown may have changed meanwhile. With 2 left the press is
    // dropped, unless the page has disabled the cooldown.
    const isResting = !disableCooldown && store.getState().device.deviceScanCooldown > 0;
    // The busy mark covers this hook's own scans; the manager's flag also covers those begun
    // elsewhere, such as by the instrument's button.
    if (!device || isResting || DeviceScanManager.isScanning) {
      release();
      return;
    }
    onScanStarted();
    // Not awaited: the handler ends here while the busy mark stays until the scan settles.
    void scan();
  };

  return { handleStartScan };
}
