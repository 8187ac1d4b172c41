import type { NetworkState, NetworkType } from '../network.types';

export const networkOf = (type: NetworkType): NetworkState => ({
  type,
  isConnected: type !== 'none',
  isInternetReachable: type !== 'none',
});
