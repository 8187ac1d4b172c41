import { addNetworkStateListener, type NetworkState as ExpoState, getNetworkStateAsync } from 'expo-network';
import type { Network, NetworkState, NetworkType } from './types';

const names: Partial<Record<string, NetworkType>> = {
  WIFI: 'wifi',
  ETHERNET: 'ethernet',
  WIMAX: 'wimax',
  CELLULAR: 'cellular',
  NONE: 'none',
};

const named = ({ type, isConnected, isInternetReachable }: ExpoState): NetworkState => ({
  type: names[type ?? ''] ?? 'other',
  isConnected: isConnected ?? false,
  isInternetReachable: isInternetReachable ?? null,
});

export const network: Network = {
  state: async () => named(await getNetworkStateAsync()),
  onChange(listener) {
    const subscription = addNetworkStateListener((state) => listener(named(state)));
    return () => subscription.remove();
  },
};
