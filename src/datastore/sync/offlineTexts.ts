import { strings } from '@/i18n/strings';
import type { BaseSyncManager } from './BaseSyncManager';

/** Why a sync has ended offline. */
export async function offlineTexts(manager: BaseSyncManager): Promise<[title: string, text: string]> {
  const { errors, settings } = strings;
  return (await manager.isWaitingForWifi().catch(() => false))
    ? [settings.sync_wifi, settings.sync_wifi_desc]
    : [errors.no_network_title, errors.no_network_text];
}
