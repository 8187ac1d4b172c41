import { phoneState } from './bench/phoneState';
import { networkOf } from './network/networkOf';
import type { Network } from './network.types';

function current() {
  const { network: ordered } = phoneState.get();
  return networkOf(ordered === 'auto' ? 'wifi' : ordered);
}

export const network: Network = {
  state: async () => current(),
  onChange: (listener) => phoneState.subscribe(() => listener(current())),
};
