import { useEffect, useEffectEvent, useRef } from 'react';
import { useRootState } from '@/app/hooks/useRootState';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { type FirstDownload, firstDownloadOf } from '../firstDownloadOf';
import type { LibraryView, OpenLibrary } from './OpenLibrary';

/** A library can be opened before its products have come. Shows them when they do, and tells how that stands. */
export function useFirstDownload(
  library: OpenLibrary,
  group: ProductGroup,
  view: LibraryView,
): FirstDownload | undefined {
  const syncState = useRootState(({ app }) => app.qpSyncState);
  // Of libraries that an earlier version of the app has brought, the phone doesn't know whether they are whole.
  const isLacking =
    view.outcome.state === 'found' && !view.isWhole && view.productCount < group.product_count;

  const showMore = useEffectEvent(async (_state: typeof syncState, isMeasuring: boolean) => {
    if (!isLacking || isMeasuring) return;
    const hasMore = view.productCount === 0 || (await LibraryDataStore.isWhole(group.dbid));
    if (hasMore) void library.ask();
  });
  const isMeasuring = view.selection !== undefined;
  useEffect(() => void showMore(syncState, isMeasuring).catch(() => {}), [syncState, isMeasuring]);

  const isFetched = useRef(false);
  const fetchOncePerPass = useEffectEvent((_state: typeof syncState, isWanted: boolean) => {
    // The news of a colleague come over any network. A whole sync runs only over one that the user allows for it.
    const { isSyncing } = QPSyncMan.Instance;
    // It may be busy with larger libraries for minutes.
    if (isSyncing && isWanted && !isFetched.current)
      void QPSyncMan.Instance.downloadProductGroupWithProducts(group.dbid);
    isFetched.current = isSyncing && (isWanted || isFetched.current);
  });
  useEffect(() => fetchOncePerPass(syncState, isLacking), [syncState, isLacking]);

  return isLacking ? firstDownloadOf(syncState) : undefined;
}
