/*
 * Takes the network from the bench's phone state, where 'auto' counts as wifi. `onChange` gives
 * back what `subscribe` returns, and listeners get the full state that `networkOf` builds.
 */
import { phoneState } from './bench/phoneState';
import { changeReporter } from './changeReporter';
import { networkOf } from './network/networkOf';
import type { Network } from './network.types';

function currentType() {
  const { network: ordered } = phoneState.get();
  return ordered === 'auto' ? 'wifi' : ordered;
}

export const network: Network = {
  state: async () => networkOf(currentType()),
  onChange: (listener) =>
    phoneState.subscribe(changeReporter(currentType, (type) => listener(networkOf(type)))),
};
