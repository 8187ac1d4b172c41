import { ConnectionState } from '@/app/state/ConnectionState';

const { DEVICE_CONNECTION, AWAITING_CONFIRMATION, FETCHING_CALIBRATION, AUTO_CALIBRATING } = ConnectionState;

/** Whether an instrument is being made ready. One that is only looked for is not. */
export const isOnItsWay = (state: ConnectionState): boolean =>
  [DEVICE_CONNECTION, AWAITING_CONFIRMATION, FETCHING_CALIBRATION, AUTO_CALIBRATING].includes(state);
