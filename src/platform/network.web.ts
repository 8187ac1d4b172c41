import { phoneState } from './bench/phoneState';
import { networkOf } from './network/networkOf';
import type { Network } from './network.types';

/** Browsers don't tell what kind of network they use; an unknown kind would count as no network for syncing. */
function current() {
  const ordered = phoneState.get().network;
  if (ordered !== 'auto') return networkOf(ordered);
  return networkOf(navigator.onLine ? 'wifi' : 'none');
}

export const network: Network = {
  state: async () => current(),
  onChange(listener) {
    const report = () => listener(current());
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
