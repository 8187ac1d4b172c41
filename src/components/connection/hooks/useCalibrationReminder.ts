/*
 * Waits three seconds after the state has become DEVICE_READY, then shows the calibration alert if
 * the store still marks the instrument as needing it.
 */
import { useEffect } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';

const waitMs = 3000;

function remind(): void {
  // Read when the timer fires, since the timer outlives the page and the instrument may be gone by
  // then.
  const { connectionState, connectedDeviceNeedsCalibration } = store.getState().device;
  const isReady = connectionState.currentState === ConnectionState.DEVICE_READY;
  if (!isReady || !connectedDeviceNeedsCalibration) return;
  // Lowered before the alert, so that a second timer finds nothing to remind of.
  storeActions.setConnectedDeviceNeedsCalibration(false);
  Alerts.BrantixCalibrationRequired.show();
}

/** Asks for the calibration of an instrument that has just connected. By then the page has closed itself. */
export function useCalibrationReminder(): void {
  const { currentState } = useConnectionState();
  useEffect(() => {
    if (currentState === ConnectionState.DEVICE_READY) setTimeout(remind, waitMs);
  }, [currentState]);
}
