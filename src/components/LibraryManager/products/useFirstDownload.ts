import { useEffect, useEffectEvent, useRef } from 'react';
import { useRootState } from '@/app/hooks/useRootState';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import type { LibraryView, OpenLibrary } from './OpenLibrary';

/** A library can be opened before its products have come. Tells whether they are awaited, and shows them then. */
export function useFirstDownload(library: OpenLibrary, group: ProductGroup, view: LibraryView): boolean {
  const syncState = useRootState(({ app }) => app.qpSyncState);
  const { outcome, question } = view;
  const isEmpty = outcome.state === 'found' && outcome.results.length === 0 && !question.searchString;
  const isIncomplete = isEmpty && group.product_count > 0;
  const isAwaited = isIncomplete && syncState.isSyncing;

  const onSyncStep = useEffectEvent((_state: typeof syncState) => {
    if (isIncomplete) void library.ask();
  });
  useEffect(() => onSyncStep(syncState), [syncState]);

  const isFetched = useRef(false);
  useEffect(() => {
    if (!isAwaited || isFetched.current) return;
    isFetched.current = true;
    // The sync may be busy with larger libraries for minutes. As it runs, the user allows downloads over this network.
    void QPSyncMan.Instance.downloadProductGroupWithProducts(group.dbid);
  }, [isAwaited, group]);
  return isAwaited;
}
