import { useEffect, useState } from 'react';
import { useRootState } from '@/app/hooks/useRootState';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import type { ProductGroup } from '@/datastore/library/ProductGroup';

/** The stored libraries, read again with each step of their sync; undefined until the first answer. */
export function useProductGroups() {
  const syncState = useRootState(({ app }) => app.qpSyncState);
  const [read, setRead] = useState<{ groups: readonly ProductGroup[]; syncState: typeof syncState }>();

  useEffect(() => {
    let isCurrent = true;
    const show = (groups: readonly ProductGroup[]) => {
      if (isCurrent) setRead({ groups, syncState });
    };
    LibraryDataStore.getAllProductGroups().then(show, () => show([]));
    return () => {
      isCurrent = false;
    };
  }, [syncState]);

  return { groups: read?.groups, syncState };
}
