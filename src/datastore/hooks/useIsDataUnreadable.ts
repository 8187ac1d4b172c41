import { useSyncExternalStore } from 'react';
import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';

const subscribe = (onChange: () => void) => dataStoreEventEmitter.on('db_ready', onChange);

/** Whether the account's database could not be opened, so that every list is empty. */
export const useIsDataUnreadable = (): boolean =>
  useSyncExternalStore(subscribe, () => DataStore.isUnreadable);
