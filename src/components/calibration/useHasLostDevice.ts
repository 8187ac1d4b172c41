import { useState } from 'react';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';

/** Whether there has been an instrument since the page was opened, and now there is none. */
export function useHasLostDevice(): boolean {
  const isConnected = useConnectionState().currentState !== ConnectionState.DISCONNECTED;
  const [hadDevice, setHadDevice] = useState(isConnected);
  if (isConnected && !hadDevice) setHadDevice(true);
  return hadDevice && !isConnected;
}
