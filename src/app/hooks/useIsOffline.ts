/*
 * Tracks the network from one first reading and then from change events.
 */
import { useEffect, useState } from 'react';
import { network } from '@/platform/network';
import type { NetworkState } from '@/platform/network.types';

/** Whether the phone has no network. Undefined until it has told. */
export function useIsOffline(): boolean | undefined {
  const [isOffline, setOffline] = useState<boolean>();
  useEffect(() => {
    // The first reading may end after unmounting, when nothing must be set any more.
    let isShown = true;
    const learn = ({ isConnected }: NetworkState) => isShown && setOffline(!isConnected);
    // A reading that fails counts as online.
    network.state().then(learn, () => isShown && setOffline(false));
    const stopListening = network.onChange(learn);
    return () => {
      isShown = false;
      stopListening();
    };
  }, []);
  return isOffline;
}
