import { appEnvironment } from '@/app/environment';
import { ConnectionState } from '@/app/state/ConnectionState';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';

/** For an instrument that was ready, but must be calibrated before it is used again. */
export function askForCalibration(): void {
  const { connectionState } = store.getState().device;
  const currentState = ConnectionState.AWAITING_WHITEPOINT_CALIBRATION;
  storeActions.setConnectionState({ ...connectionState, currentState });
  appEnvironment().navigate({ routeName: 'Calibrate' });
}
