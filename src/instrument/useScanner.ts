/*
 * Gives a page one set of scan handlers and a flag for a running scan. The same handlers are
 * registered for the instrument's button and returned for the page's own, so both ways of scanning
 * drive the same flag and callbacks.
 */
import { useState } from 'react';
import { appEnvironment } from '@/app/environment';
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorReading } from '@/color/ColorReading';
import { ErrorCodes } from './ErrorCodes';
import { errorCodeOf } from './errorCodeOf';
import { useDeviceButtonScanning } from './useDeviceButtonScanning';

/** Scans of the instrument's button, and the same handlers for the scan button on the page. */
export function useScanner(
  onReading: (reading: ColorReading) => void,
  onStarted?: () => void,
  onError?: (error: unknown) => void,
  disableCooldown = false,
) {
  const [isScanning, setIsScanning] = useState(false);
  const handlers = {
    onScanStarted() {
      onStarted?.();
      setIsScanning(true);
    },
    onScan(reading: ColorReading) {
      // The flag is cleared on a reading as well as on an error; a path that skipped this would
      // leave the page showing a running scan.
      setIsScanning(false);
      onReading(reading);
    },
    onScanError(error: unknown) {
      setIsScanning(false);
      const code = errorCodeOf(error);
      appTracker.trackScanError(code ?? '');
      // A lost connection leads to the connect page instead, and the page's onError doesn't hear
      // of it.
      if (code === ErrorCodes.DeviceDisconnected) appEnvironment().navigate({ routeName: 'Connect' });
      else onError?.(error);
    },
  };
  useDeviceButtonScanning({ ...handlers, disableCooldown });
  return { isScanning, ...handlers };
}
