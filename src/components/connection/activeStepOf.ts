/*
 * Maps a connection state to the step, counted from 1, that EstablishConnection marks as active.
 */
import { ConnectionState } from '@/app/state/ConnectionState';

const {
  DEVICE_READY,
  DEVICE_CONNECTION,
  AWAITING_CONFIRMATION,
  FETCHING_CALIBRATION,
  AWAITING_WHITEPOINT_CALIBRATION,
  AUTO_CALIBRATING,
} = ConnectionState;

/** The number of the step in which a connection is. */
export function activeStepOf(state: ConnectionState, calibratesAtConnection: boolean): number {
  // Without calibration the list ends at step 3. With it, DEVICE_READY matches none of these
  // checks and ends up at 4.
  if (state === DEVICE_READY && !calibratesAtConnection) return 3;
  if (state === DEVICE_CONNECTION || state === AWAITING_CONFIRMATION) return 1;
  if (state === FETCHING_CALIBRATION) return 2;
  if (state === AWAITING_WHITEPOINT_CALIBRATION || state === AUTO_CALIBRATING) return 3;
  // Any state not named above gets this number too.
  return 4;
}
