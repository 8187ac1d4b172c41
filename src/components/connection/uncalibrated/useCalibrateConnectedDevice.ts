/*
 * Calibrates the connected device, or applies a stored calibration again, and leaves the page on
 * success. Work on the device goes through runBusy, which holds isBusy and swallows errors, so an
 * action has to show its own messages before it ends. Depending on the model, calibrate opens
 * another page or runs here.
 */
import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { ModelDetector } from '@/color-science/ModelDetector';
import type { Colorimeter } from '@/instrument/Colorimeter';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { calibrateAndRecord } from '@/instrument/calibration/calibrateAndRecord';
import { ErrorCodes } from '@/instrument/ErrorCodes';
import { errorCodeOf } from '@/instrument/errorCodeOf';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { Screen } from '@/navigation/Screen';

/** Their shutter must be closed, which a page of its own explains. */
const mustCloseShutter = (device: Colorimeter) =>
  device.isColorZephor2() || device.isColorZephor3() || device.isBrantix3();

/** One attempt at a time. */
export function useCalibrateConnectedDevice() {
  const navigation = useNavigation();
  const { isBusy, oneAtATime } = useOneAtATime();

  /** A failure leaves the page as it was. */
  const runBusy = (action: () => Promise<void>) => oneAtATime(() => action().catch(() => {}));

  // A lost connection ends it without a message. Other errors lead to the shutter page for devices
  // that need it, and to an alert for the rest.
  const calibrateOnItself = async (device: Colorimeter) => {
    try {
      await calibrateAndRecord();
      goBackIfInFront(navigation);
    } catch (error) {
      if (errorCodeOf(error) === ErrorCodes.DeviceDisconnected) return;
      if (!mustCloseShutter(device)) Alerts.ZephorCalibrationError.show();
      else if (navigation.isFocused()) navigation.navigate(Screen.CloseShutterForCalibration);
    }
  };

  const calibrate = () => {
    const device = ConnectionManager.connectedDevice;
    // The device is read at the time of the press, since it can have gone since the last render.
    if (!device || isBusy) return;
    // The page for tiles does the work itself, so this hook doesn't become busy.
    if (ModelDetector.isCalibratedOnTiles(device.model)) navigation.navigate('CalibrationScreen');
    else void runBusy(() => calibrateOnItself(device));
  };

  const applyStoredCalibration = () =>
    void runBusy(async () => {
      const stored = await ConnectionManager.lastCalibrationScan();
      if (!stored) return;
      // The same scan is saved again with the present time as its date, before the calibration is
      // requested. If either step fails, the page stays open.
      await ConnectionManager.setLastCalibrationScan({ ...stored, date: new Date() });
      await ConnectionManager.requestZephorCalibration(false);
      goBackIfInFront(navigation);
    });

  return { isBusy, calibrate, applyStoredCalibration, runBusy };
}
