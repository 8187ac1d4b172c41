/*
 * Shows the inspection store as a paged list: the source tells the shared list hook how to count,
 * read and watch, and the hook renames its answers for the page.
 */
import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';
import type { InspectionResult } from '../records/InspectionResult';
import type { ListSource } from './PagedList';
import { useDataStoreWatcher } from './useDataStoreWatcher';

/**
 * Kept outside the hook, since the list is followed anew whenever the identity of its source
 * changes.
 */
const source: ListSource<InspectionResult> = {
  fetchCount: () => DataStore.inspectionStore.getCount(),
  fetchItems: (page) => DataStore.inspectionStore.getAll(page),
  onChange: (callback) => dataStoreEventEmitter.on('inspections_updated', callback),
};

/** The saved comparisons, newest first. */
export function useInspections({ pageSize }: { pageSize?: number } = {}) {
  // Without a page size the watcher takes its own default, 10.
  const list = useDataStoreWatcher(source, { pageSize });
  return {
    inspections: list.items,
    inspectionCount: list.itemCount,
    isLoadingInspections: list.isLoadingItems,
    isRefreshingInspections: list.isRefreshingItems,
    loadMoreInspections: list.loadMoreItems,
    refreshInspections: list.refreshItems,
  };
}
