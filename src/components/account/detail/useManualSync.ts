/*
 * Runs a sync on request, keeps a flag while it lasts and turns its result into a dialog. The
 * session is captured before the sync and compared after it, so a result that arrives late is not
 * shown to the next user.
 */
import { useState } from 'react';
import { currentSession } from '@/account/currentSession';
import { Alerts } from '@/app/alerts/Alerts';
import { offlineTexts } from '@/datastore/sync/offlineTexts';
import { SyncManager, type SyncResult } from '@/datastore/sync/SyncManager';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';

/**
 * Results not named here, such as `cancelled`, fall through to the incomplete text.
 */
async function textsOf(result: SyncResult): Promise<[title: string, message: string]> {
  const { user_profile: texts } = strings;
  if (result === 'complete') return [texts.sync_complete_title, texts.sync_complete];
  if (result === 'busy') return [texts.syncing_title, texts.sync_in_progress];
  if (result === 'offline') return offlineTexts(SyncManager.Instance);
  return [texts.sync_incomplete_title, texts.sync_incomplete];
}

/** Syncs when the user asks for it, and says how it went. */
export function useManualSync() {
  const [isSyncing, setSyncing] = useState(false);

  async function syncNow() {
    const session = currentSession();
    setSyncing(true);
    try {
      const texts = await textsOf(await SyncManager.Instance.sync());
      // Another dialog tells of a session that has ended.
      if (!session.isCurrent()) return;
      dialogs.alert(...texts, [{ text: strings.buttons.ok }]);
    } catch {
      Alerts.GeneralError.show();
    } finally {
      // Runs after the early return above as well, so a stale session can't leave the flag set and
      // block later presses.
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
