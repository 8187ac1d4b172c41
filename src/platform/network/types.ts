export type NetworkType = 'wifi' | 'ethernet' | 'wimax' | 'cellular' | 'none';

export interface NetworkState {
  type: NetworkType;
  isConnected: boolean;
  /** Null while nobody knows. */
  isInternetReachable: boolean | null;
}

export interface Network {
  state(): Promise<NetworkState>;
  /** Gives the function that ends the listening. */
  onChange(listener: (state: NetworkState) => void): () => void;
}
