/*
 * Tells the network from the bench's phone state and the browser together. An ordered type wins;
 * for 'auto', `navigator.onLine` decides between wifi and none.
 */
import { changeReporter } from '@/lib/changeReporter';
import { phoneState } from '../bench/phoneState';
import { networkOf } from './networkOf';
import type { Network } from './types';

/** Browsers don't tell what kind of network they use, and mostly it's not mobile data. */
function currentType() {
  const ordered = phoneState.get().network;
  if (ordered !== 'auto') return ordered;
  return navigator.onLine ? 'wifi' : 'none';
}

export const network: Network = {
  state: async () => networkOf(currentType()),
  onChange(listener) {
    // One function is kept for all three sources, because `removeEventListener` takes off only the
    // very function that was added.
    const report = changeReporter(currentType, (type) => listener(networkOf(type)));
    window.addEventListener('online', report);
    window.addEventListener('offline', report);
    const unsubscribe = phoneState.subscribe(report);
    return () => {
      window.removeEventListener('online', report);
      window.removeEventListener('offline', report);
      unsubscribe();
    };
  },
};
