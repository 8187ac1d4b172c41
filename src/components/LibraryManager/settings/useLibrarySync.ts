import { useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';

/** Syncs the libraries when the user asks for it, and says how it went. */
export function useLibrarySync() {
  const [isSyncing, setSyncing] = useState(false);

  async function syncNow() {
    setSyncing(true);
    const result = await QPSyncMan.Instance.finishPass();
    setSyncing(false);
    const { no_network_title, no_network_text } = strings.errors;
    if (result === 'complete') {
      dialogs.alert(
        'Library Sync Complete',
        'All product content has been successfully synced with Quillet Cloud.',
      );
    } else if (result === 'offline') dialogs.alert(no_network_title, no_network_text);
    else Alerts.GeneralError.show();
  }

  return {
    isSyncing,
    sync: () => {
      if (!isSyncing) void syncNow();
    },
  };
}
