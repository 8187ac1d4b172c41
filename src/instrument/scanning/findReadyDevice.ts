/*
 * Decides whether a press to scan may go ahead. It looks for a connected instrument first and for
 * its calibration second, and where one is missing it opens a page or starts the calibration
 * instead of returning the instrument. Failures while calibrating are shown here and don't reach
 * the caller.
 */
import { appEnvironment } from '@/app/environment';
import { ConnectionState } from '@/app/state/ConnectionState';
import { store } from '@/app/state/store';
import type { Colorimeter } from '../Colorimeter';
import { ConnectionManager } from '../ConnectionManager';
import { ErrorCodes } from '../ErrorCodes';
import { errorCodeOf } from '../errorCodeOf';
import { showScanErrorAlert } from '../showScanErrorAlert';
import { scanWithTimeout } from './scanWithTimeout';
import { waitForConnectionToSettle } from './waitForConnectionToSettle';

interface Wishes {
  ignoreCalibration: boolean;
  /** Whether the user is still on the page that wants to scan. */
  isWanted(): boolean;
}

function isCalibratingByItself(): boolean {
  const { currentState } = store.getState().device.connectionState;
  return (
    currentState === ConnectionState.AUTO_CALIBRATING || currentState === ConnectionState.FETCHING_CALIBRATION
  );
}

async function calibrate(): Promise<void> {
  try {
    await ConnectionManager.requestZephorCalibration(true);
  } catch (error) {
    // Only a closed shutter has a page of its own; other errors go on to the alert in
    // `findReadyDevice`.
    if (errorCodeOf(error) !== ErrorCodes.ShutterClosedError.code) throw error;
    appEnvironment().navigate({ routeName: 'CloseShutterForCalibration' });
  }
}

/**
 * The instrument, if it can scan now. Otherwise the press has served to connect or to calibrate it, and the user
 * presses again.
 */
export async function findReadyDevice({
  ignoreCalibration,
  isWanted,
}: Wishes): Promise<Colorimeter | undefined> {
  // The check can change the connection, so `connectedDevice` is read after it.
  if (!ConnectionManager.connectedDevice) await ConnectionManager.checkConnectionState();
  const { connectedDevice: device } = ConnectionManager;
  if (!device) {
    appEnvironment().navigate({ routeName: 'Connect' });
    return undefined;
  }
  if (ignoreCalibration || !device.deviceRequiresCalibrationBeforeUse()) return device;
  try {
    // Waiting lets a calibration that is already running finish, so that no second one is
    // requested on top.
    if (isCalibratingByItself()) await waitForConnectionToSettle();
    // The user may have left during the wait, and a calibration must not start for a page that is
    // gone.
    if (!isWanted()) return undefined;
    // Without the time limit a silent instrument would leave the press hanging; now it ends in the
    // alert.
    if (await scanWithTimeout(device.isCalibrated())) return device;
    await calibrate();
  } catch (error) {
    showScanErrorAlert(error);
  }
  return undefined;
}
