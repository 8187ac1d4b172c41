import { useSyncExternalStore } from 'react';
import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';

function subscribe(onChange: () => void) {
  const ends = [
    dataStoreEventEmitter.on('db_ready', onChange),
    dataStoreEventEmitter.on('db_failed', onChange),
  ];
  return () => {
    for (const end of ends) end();
  };
}

/** Whether the account's database could not be opened, so that every list is empty. */
export const useIsDataUnreadable = (): boolean =>
  useSyncExternalStore(subscribe, () => DataStore.isUnreadable);
