/*
 * Picks the title and text that tell the user why a sync ended offline; when asking the manager
 * about Wi-Fi fails, that counts as no, and the general network message is given.
 */
import { strings } from '@/i18n/strings';
import type { BaseSyncManager } from './BaseSyncManager';

type OfflineTexts = [title: string, text: string];

export function offlineTextsFor({ lacksWifi }: { lacksWifi: boolean }): OfflineTexts {
  const { errors, settings } = strings;
  return lacksWifi
    ? [settings.sync_wifi, settings.sync_wifi_desc]
    : [errors.no_network_title, errors.no_network_text];
}

/** Why a sync has ended offline. */
export const offlineTexts = async (manager: BaseSyncManager): Promise<OfflineTexts> =>
  offlineTextsFor({ lacksWifi: await manager.isWaitingForWifi().catch(() => false) });
