import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { appTracker } from '@/app/tracking/appTracker';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import type { Colorimeter } from '@/instrument/Colorimeter';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { calibrateAndRecord } from '@/instrument/calibration/calibrateAndRecord';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { type CalibrationFailure, toCalibrationFailure } from './CalibrationFailure';
import { calibrationCallbacks } from './calibrationCallbacks';

/** The user has been told to close the shutter, so any distance from the closed one will do. */
const shutterTolerance = Number.POSITIVE_INFINITY;

function trackFailure(device: Colorimeter, { errorType, errorCode, deltaE }: CalibrationFailure): void {
  appTracker.onCalibrationRetryError(device, {
    errorCode,
    // As text: there is no such number in JSON.
    shutterTolerance: String(shutterTolerance),
    deviceModel: device.model || 'unknown',
    deviceSerial: device.serial || 'unknown',
    firmwareVersion: device.firmware_version || 'unknown',
    ...(deltaE !== null && { actualDeltaE: deltaE }),
    errorReason: errorType === 'shutter' ? 'shutter_open_during_calibration' : 'hardware_calibration_failure',
  });
}

/** One attempt at a time: a second one could measure the open shutter, and would take that for white. */
export function useShutterCalibration() {
  const navigation = useNavigation();
  const { isBusy: isCalibrating, oneAtATime } = useOneAtATime();
  const [failure, setFailure] = useState<CalibrationFailure>();
  useEffect(
    () => () => {
      calibrationCallbacks.onSuccess = undefined;
    },
    [],
  );

  const attempt = async () => {
    setFailure(undefined);
    try {
      await calibrateAndRecord(shutterTolerance);
    } catch (error) {
      const device = ConnectionManager.connectedDevice;
      if (!device) return;
      const reason = toCalibrationFailure(error);
      setFailure(reason);
      trackFailure(device, reason);
      return;
    }
    const device = ConnectionManager.connectedDevice;
    if (device) appTracker.onCalibrationComplete(device, true);
    const { onSuccess } = calibrationCallbacks;
    calibrationCallbacks.onSuccess = undefined;
    onSuccess?.();
    goBackIfInFront(navigation);
  };

  return { calibrate: () => oneAtATime(attempt), isCalibrating, failure };
}
