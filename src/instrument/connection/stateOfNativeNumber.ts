/*
 * Translates a state number in two steps: for the numbers up to connecting, the connector's own
 * flags decide first, and the table answers for what is left.
 */
import { ConnectionState } from '@/app/state/ConnectionState';

const {
  DISCONNECTED,
  DEVICE_DISCOVERY,
  DEVICE_CONNECTION,
  SEARCHING_FOR_SAVED,
  CONNECTING_TO_SAVED,
  AWAITING_CONFIRMATION,
  FETCHING_CALIBRATION,
  DEVICE_READY,
} = ConnectionState;

const [idle, searching, connecting] = [1, 2, 3];

/**
 * Idle has no entry, so it falls back to DISCONNECTED like an unknown number.
 */
const states: Partial<Record<number, ConnectionState>> = {
  [searching]: DEVICE_DISCOVERY,
  [connecting]: DEVICE_CONNECTION,
  4: AWAITING_CONFIRMATION,
  5: FETCHING_CALIBRATION,
  6: DEVICE_READY,
};

interface Surroundings {
  savedDevice: unknown;
  isConnectingToSelectedDevice: boolean;
  inDiscoveryMode: boolean;
}

/** What a state number of the instrument module means. */
export function stateOfNativeNumber(
  number: number,
  { savedDevice, isConnectingToSelectedDevice, inDiscoveryMode }: Surroundings,
): ConnectionState {
  const isUnderWay = [idle, searching, connecting].includes(number);
  // Must come before the check for a selected instrument: with both set, 3 gives
  // CONNECTING_TO_SAVED, while 1 and 2 give SEARCHING_FOR_SAVED.
  if (isUnderWay && savedDevice) return number === connecting ? CONNECTING_TO_SAVED : SEARCHING_FOR_SAVED;
  if (isUnderWay && isConnectingToSelectedDevice) return DEVICE_CONNECTION;
  if (number === idle && inDiscoveryMode) return DEVICE_DISCOVERY;
  return states[number] ?? DISCONNECTED;
}
