/*
 * Tells the network that the bench's phone state orders, with wifi standing in for 'auto'. `state`
 * and `onChange` both derive it from `currentType`, so they agree.
 */
import { changeReporter } from '@/lib/changeReporter';
import { phoneState } from '../bench/phoneState';
import { networkOf } from './networkOf';
import type { Network } from './types';

function currentType() {
  const { network: ordered } = phoneState.get();
  return ordered === 'auto' ? 'wifi' : ordered;
}

export const network: Network = {
  state: async () => networkOf(currentType()),
  onChange: (listener) =>
    phoneState.subscribe(changeReporter(currentType, (type) => listener(networkOf(type)))),
};
