import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { calibrateAndRecord } from '@/instrument/calibration/calibrateAndRecord';
import { ErrorCodes } from '@/instrument/ErrorCodes';
import { errorCodeOf } from '@/instrument/errorCodeOf';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { calibrationCallbacks } from './shutter/calibrationCallbacks';

interface CalibrateOptions {
  onSuccess?(): void;
  dismissOnSuccess?: boolean;
}

/** Calibrates the connected instrument in the way that its model needs. */
export function useCalibrateAction({ onSuccess, dismissOnSuccess = false }: CalibrateOptions = {}) {
  const navigation = useNavigation();
  const device = useConnectedDeviceInfo();
  const isRunning = useRef(false);
  const [isCalibrating, setIsCalibrating] = useState(false);

  const calibrate = async () => {
    try {
      await calibrateAndRecord();
    } catch (error) {
      // An instrument that has gone closes the page.
      if (errorCodeOf(error) === ErrorCodes.DeviceDisconnected || !navigation.isFocused()) return;
      if (device?.hasShutter) {
        calibrationCallbacks.onSuccess = onSuccess;
        navigation.navigate('CloseShutterForCalibration');
      } else Alerts.ZephorCalibrationError.show();
      return;
    }
    onSuccess?.();
    if (dismissOnSuccess) goBackIfInFront(navigation);
  };

  const handleCalibrate = async () => {
    if (isRunning.current) return;
    if (device?.isBrantix1Or1Pro) {
      navigation.navigate('Brantix1CalibrationScreen');
      return;
    }
    isRunning.current = true;
    setIsCalibrating(true);
    await calibrate();
    isRunning.current = false;
    setIsCalibrating(false);
  };

  return { handleCalibrate, isCalibrating };
}
