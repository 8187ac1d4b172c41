/*
 * Reads the libraries from the local store and merges the outcome with the state of their sync.
 * Each new syncState starts another reading, and an answer overtaken by a later one is dropped.
 * While the store is empty, the sync decides what the page sees.
 */
import { useEffect, useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { useRootState } from '@/app/hooks/useRootState';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import type { SearchOutcome } from '@/search/SearchOutcome';
import { firstDownloadOf } from '../firstDownloadOf';

type Groups = SearchOutcome<readonly ProductGroup[]>;

async function readGroups(): Promise<Groups> {
  try {
    const results = await LibraryDataStore.getAllProductGroups();
    // Checked after the reading, so that an answer from a store that can't be read is not taken
    // for an empty list.
    if (!LibraryDataStore.isUnreadable) return { state: 'found', results };
    return { state: 'failed', error: new Error('The file of the libraries is closed') };
  } catch (error) {
    return { state: 'failed', error };
  }
}

/** The stored libraries, read again with each step of their sync. */
export function useProductGroups() {
  const syncState = useRootState(({ app }) => app.qpSyncState);
  const [groups, setGroups] = useState<Groups>({ state: 'searching' });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each step of the sync may have brought something.
  useEffect(() => {
    let isCurrent = true;
    void readGroups().then((latest) => isCurrent && setGroups(latest));
    return () => {
      isCurrent = false;
    };
  }, [syncState]);

  // Libraries that are already there stay visible during a sync or after its failure. With none, a
  // running sync shows as searching and a failed one as failed; without either, the empty list
  // stands.
  const firstDownload =
    groups.state === 'found' && groups.results.length === 0 ? firstDownloadOf(syncState) : undefined;

  async function retry() {
    // An empty store needs another download; otherwise the store itself is opened again and read.
    if (firstDownload) {
      await QPSyncMan.Instance.startSync();
      return;
    }
    setGroups({ state: 'searching' });
    // The reading tells whether it has helped.
    await LibraryDataStore.startAndInit(CurrentUser.email ?? '').catch(() => {});
    setGroups(await readGroups());
  }

  return { groups: firstDownload ?? groups, syncState, retry };
}
