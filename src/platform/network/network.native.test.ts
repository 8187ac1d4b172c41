/*
 * Checks how the native network translates what expo-network reports, with that library mocked.
 * Each row is tried twice, as the answer to `state` and as an event for `onChange`.
 */
import { addNetworkStateListener, getNetworkStateAsync, type NetworkStateType } from 'expo-network';
import { network } from './index.native';

jest.mock('expo-network', () => ({ addNetworkStateListener: jest.fn(), getNetworkStateAsync: jest.fn() }));

// An unlisted kind counts as mobile data while connected: 'VPN' with true gives 'cellular',
// 'UNKNOWN' with false gives 'none'.
it.each([
  ['an iPhone with a VPN', 'UNKNOWN', true, 'cellular'],
  ['an Android phone with a VPN of its own', 'VPN', true, 'cellular'],
  ['a phone that can tell nothing', 'UNKNOWN', false, 'none'],
  ['a phone without a network', 'NONE', false, 'none'],
  ['a phone at home', 'WIFI', true, 'wifi'],
])('knows the network of %s', async (_, name, isConnected, type) => {
  const told = { type: name as NetworkStateType, isConnected, isInternetReachable: isConnected };
  const expected = { type, isConnected, isInternetReachable: isConnected };
  jest.mocked(getNetworkStateAsync).mockResolvedValue(told);
  expect(await network.state()).toEqual(expected);

  const listener = jest.fn();
  network.onChange(listener);
  // The last call holds this row's listener; the mock may still keep those of earlier rows.
  jest.mocked(addNetworkStateListener).mock.lastCall?.[0](told);
  expect(listener).toHaveBeenCalledWith(expected);
});
