import { useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { SyncManager, type SyncResult } from '@/datastore/sync/SyncManager';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';

function textsOf(result: SyncResult): [title: string, message: string] {
  const { user_profile: texts, errors } = strings;
  if (result === 'complete') return [texts.sync_complete_title, texts.sync_complete];
  if (result === 'busy') return [texts.syncing_title, texts.sync_in_progress];
  if (result === 'offline') return [errors.no_network_title, errors.no_network_text];
  return [texts.sync_incomplete_title, texts.sync_incomplete];
}

/** Syncs when the user asks for it, and says how it went. */
export function useManualSync() {
  const [isSyncing, setSyncing] = useState(false);

  async function syncNow() {
    setSyncing(true);
    try {
      dialogs.alert(...textsOf(await SyncManager.Instance.sync()), [{ text: strings.buttons.ok }]);
    } catch {
      Alerts.GeneralError.show();
    } finally {
      setSyncing(false);
    }
  }

  return {
    isSyncing,
    sync: () => {
      if (!isSyncing) void syncNow();
    },
  };
}
