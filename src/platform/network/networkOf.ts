/*
 * Builds a full state from the type alone: 'none' is neither connected nor reachable, any other
 * type is both.
 */
import type { NetworkState, NetworkType } from './types';

export const networkOf = (type: NetworkType): NetworkState => ({
  type,
  isConnected: type !== 'none',
  isInternetReachable: type !== 'none',
});
