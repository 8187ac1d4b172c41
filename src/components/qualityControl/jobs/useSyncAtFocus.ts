import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { SyncManager } from '@/datastore/sync/SyncManager';

const retryMs = 10_000;

/**
 * Colleagues, whose phones can't tell this one, may have changed the job of the page or begun a run. `isArriving`: the
 * rest of it is to come soon.
 */
export const useSyncAtFocus = (isArriving = false): void =>
  useFocusEffect(
    useCallback(() => {
      SyncManager.Instance.scheduleSync();
      if (!isArriving) return;
      const timer = setInterval(() => SyncManager.Instance.scheduleSync(), retryMs);
      return () => clearInterval(timer);
    }, [isArriving]),
  );
