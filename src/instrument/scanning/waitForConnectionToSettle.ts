import { ConnectionState } from '@/app/state/ConnectionState';
import { store } from '@/app/state/store';

/** A connection or calibration is on its way. */
const unsettledStates = [
  ConnectionState.AUTO_CALIBRATING,
  ConnectionState.FETCHING_CALIBRATION,
  ConnectionState.AWAITING_WHITEPOINT_CALIBRATION,
  ConnectionState.CONNECTING_TO_SAVED,
  ConnectionState.SEARCHING_FOR_SAVED,
  ConnectionState.DEVICE_CONNECTION,
  ConnectionState.AWAITING_CONFIRMATION,
];

const currentState = () => store.getState().device.connectionState.currentState;
const isSettled = () => !unsettledStates.includes(currentState());

/** Gives the state that the connection came to, or the one after the time is over. */
export function waitForConnectionToSettle(timeoutMs = 15_000): Promise<ConnectionState> {
  return new Promise((resolve) => {
    if (isSettled()) {
      resolve(currentState());
      return;
    }
    const finish = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve(currentState());
    };
    const timer = setTimeout(finish, timeoutMs);
    const unsubscribe = store.subscribe(() => {
      if (isSettled()) finish();
    });
  });
}
