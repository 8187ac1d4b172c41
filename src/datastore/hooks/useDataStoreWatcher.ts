import { useEffect, useState, useSyncExternalStore } from 'react';
import { useAppDataSyncDate } from '@/app/hooks/storeHooks';
import { type ListSource, PagedList } from './PagedList';

export interface ListOptions<Item> {
  pageSize?: number;
  /** What the caller has already. The list shows it until something changes. */
  initialItems?: Item[];
}

/** A list of stored records that loads page by page and follows each change. */
export function useDataStoreWatcher<Item extends { uuid: string }>(
  source: ListSource<Item>,
  { pageSize = 10, initialItems }: ListOptions<Item>,
  owner = '',
) {
  const [list] = useState(() => new PagedList(initialItems));
  const state = useSyncExternalStore(list.subscribe, list.snapshot);
  useEffect(() => list.follow({ source, owner, pageSize }), [list, source, owner, pageSize]);

  const syncDate = useAppDataSyncDate();
  useEffect(() => list.followSync(syncDate), [list, syncDate]);

  const { loadMore, refresh, loadAll } = list;
  return { ...state, loadMoreItems: loadMore, refreshItems: refresh, loadAllItems: loadAll };
}
