/*
 * Shows the scan store as a paged list that follows the event for changed scans. The source
 * supplies the reads, and the shared watcher does the paging.
 */
import type { Scan } from '@/color/Scan';
import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';
import type { ListSource } from './PagedList';
import { useDataStoreWatcher } from './useDataStoreWatcher';

/**
 * Has to keep its identity between renders, or the effect in the watcher would start over each
 * time.
 */
const source: ListSource<Scan> = {
  fetchCount: () => DataStore.scanStore.getCount(),
  fetchItems: (page) => DataStore.scanStore.getAll(page),
  onChange: (callback) => dataStoreEventEmitter.on('scans_updated', callback),
};

/** The saved scans, newest first. */
export function useScans({ pageSize }: { pageSize?: number } = {}) {
  const list = useDataStoreWatcher(source, { pageSize });
  return {
    scans: list.items,
    scanCount: list.itemCount,
    isLoadingScans: list.isLoadingItems,
    isRefreshingScans: list.isRefreshingItems,
    loadMoreScans: list.loadMoreItems,
    refreshScans: list.refreshItems,
  };
}
