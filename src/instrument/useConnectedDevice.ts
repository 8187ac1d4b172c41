import { useSyncExternalStore } from 'react';
import { store } from '@/app/state/store';
import { ConnectionManager } from './ConnectionManager';

/** The connected instrument itself. Each connection has another one, and each is reported to the store. */
export const useConnectedDevice = () =>
  useSyncExternalStore(store.subscribe, () => ConnectionManager.connectedDevice);
