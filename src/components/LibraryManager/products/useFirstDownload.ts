import { useEffect, useEffectEvent, useRef } from 'react';
import { useRootState } from '@/app/hooks/useRootState';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import type { LibraryView, OpenLibrary } from './OpenLibrary';

/** A library can be opened before its products have come. Tells whether they are awaited, and shows them then. */
export function useFirstDownload(library: OpenLibrary, group: ProductGroup, view: LibraryView): boolean {
  const syncState = useRootState(({ app }) => app.qpSyncState);
  const { outcome, question } = view;
  const isEmpty = outcome.state === 'found' && outcome.results.length === 0 && group.product_count > 0;
  const isAwaited = isEmpty && !question.searchString && syncState.isSyncing;

  const onSyncStep = useEffectEvent((_state: typeof syncState) => {
    if (isEmpty) void library.ask();
  });
  useEffect(() => onSyncStep(syncState), [syncState]);

  const isFetched = useRef(false);
  const fetchOnce = useEffectEvent((isWanted: boolean, _state: typeof syncState) => {
    // The news of a colleague come over any network. A whole sync runs only over one that the user allows for it.
    if (!isWanted || !QPSyncMan.Instance.isSyncing || isFetched.current) return;
    isFetched.current = true;
    // The sync may be busy with larger libraries for minutes.
    void QPSyncMan.Instance.downloadProductGroupWithProducts(group.dbid);
  });
  useEffect(() => fetchOnce(isAwaited, syncState), [isAwaited, syncState]);
  return isAwaited;
}
