import { addNetworkStateListener, type NetworkState as ExpoState, getNetworkStateAsync } from 'expo-network';
import type { Network, NetworkState, NetworkType } from './types';

const names: Partial<Record<string, NetworkType>> = {
  WIFI: 'wifi',
  ETHERNET: 'ethernet',
  WIMAX: 'wimax',
  CELLULAR: 'cellular',
};

const named = ({ type, isConnected = false, isInternetReachable }: ExpoState): NetworkState => ({
  // Through a VPN an iPhone doesn't tell the kind, which may be the one that costs most.
  type: names[type ?? ''] ?? (isConnected ? 'cellular' : 'none'),
  isConnected,
  isInternetReachable: isInternetReachable ?? null,
});

export const network: Network = {
  state: async () => named(await getNetworkStateAsync()),
  onChange(listener) {
    const subscription = addNetworkStateListener((state) => listener(named(state)));
    return () => subscription.remove();
  },
};
