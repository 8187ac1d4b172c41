import { useEffect, useState } from 'react';
import { dataStoreEventEmitter } from '@/datastore/events';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';

async function countWaiting(): Promise<ReadonlyMap<string, number>> {
  const counts = new Map<string, number>();
  for (const { groupId } of await LibraryDataStore.getWaitingProducts()) {
    counts.set(groupId, (counts.get(groupId) ?? 0) + 1);
  }
  return counts;
}

/** How many measured products of each library the cloud lacks. What goes up at once never counts. */
export function useWaitingCounts(): ReadonlyMap<string, number> {
  const [counts, setCounts] = useState<ReadonlyMap<string, number>>(new Map());
  useEffect(() => {
    let isShown = true;
    const read = () =>
      void countWaiting().then(
        (latest) => isShown && setCounts(latest),
        () => {}, // The next sync asks again.
      );
    read();
    const stop = dataStoreEventEmitter.on('library_sync_ended', read);
    return () => {
      isShown = false;
      stop();
    };
  }, []);
  return counts;
}
