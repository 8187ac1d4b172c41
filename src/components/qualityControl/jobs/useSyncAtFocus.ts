import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { SyncManager } from '@/datastore/sync/SyncManager';

/** Colleagues, whose phones can't tell this one, may have changed the job of the page or begun a run. */
export const useSyncAtFocus = (): void =>
  useFocusEffect(useCallback(() => SyncManager.Instance.scheduleSync(), []));
