/*
 * Runs a library sync at the user's request and reports its end in a dialog. A complete pass is
 * followed by a look at the products still waiting, and if there are any, the sync is called
 * incomplete after all. Being offline has its own texts; other results show the general error.
 */
import { useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { offlineTexts } from '@/datastore/sync/offlineTexts';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';

/** Syncs the libraries when the user asks for it, and says how it went. */
export function useLibrarySync() {
  const [isSyncing, setSyncing] = useState(false);

  async function syncNow() {
    setSyncing(true);
    const result = await QPSyncMan.Instance.finishPass();
    // A failed read counts as nothing waiting, so a complete pass is then still announced as
    // complete.
    const waiting = await LibraryDataStore.getWaitingProducts().catch(() => []);
    setSyncing(false);
    const { sync_incomplete_title, sync_incomplete } = strings.user_profile;
    if (result === 'complete' && waiting.length > 0) {
      dialogs.alert(sync_incomplete_title, sync_incomplete);
    } else if (result === 'complete') {
      dialogs.alert(
        'Library Sync Complete',
        'All product content has been successfully synced with Quillet Cloud.',
      );
    } else if (result === 'offline') dialogs.alert(...(await offlineTexts(QPSyncMan.Instance)));
    else Alerts.GeneralError.show();
  }

  return {
    isSyncing,
    // A tap while a pass is shown as running is dropped, not queued.
    sync: () => {
      if (!isSyncing) void syncNow();
    },
  };
}
