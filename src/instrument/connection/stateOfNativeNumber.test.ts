/*
 * Checks the number table together with the surroundings that overrule it; each row changes only
 * the fields it names.
 */
import { stateOfNativeNumber } from './stateOfNativeNumber';

const nothing = { savedDevice: null, isConnectingToSelectedDevice: false, inDiscoveryMode: false };

// A saved instrument doesn't change what 5 means, and 7 is in no table, so even a search leaves it
// DISCONNECTED.
it.each([
  [1, {}, 'DISCONNECTED'],
  [1, { inDiscoveryMode: true }, 'DEVICE_DISCOVERY'],
  [1, { inDiscoveryMode: true, savedDevice: {} }, 'SEARCHING_FOR_SAVED'],
  [1, { isConnectingToSelectedDevice: true }, 'DEVICE_CONNECTION'],
  [2, {}, 'DEVICE_DISCOVERY'],
  [3, {}, 'DEVICE_CONNECTION'],
  [3, { savedDevice: {}, isConnectingToSelectedDevice: true }, 'CONNECTING_TO_SAVED'],
  [5, { savedDevice: {} }, 'FETCHING_CALIBRATION'],
  [7, { inDiscoveryMode: true }, 'DISCONNECTED'],
])('state %s with %j means %s', (number, surroundings, expected) => {
  expect(stateOfNativeNumber(number, { ...nothing, ...surroundings })).toBe(expected);
});
