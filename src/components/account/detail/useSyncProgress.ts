import { useSyncExternalStore } from 'react';
import { dataStoreEventEmitter } from '@/datastore/events';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { strings } from '@/i18n/strings';

const subscribe = (onChange: () => void) => dataStoreEventEmitter.on('sync_progress', onChange);

/** How far a sync is that downloads much, also one that nobody has asked for. */
export function useSyncProgress(): string | undefined {
  const progress = useSyncExternalStore(subscribe, () => SyncManager.Instance.progress);
  if (!progress) return undefined;
  const { kind, done, total } = progress;
  const name = kind === 'folders' ? strings.palettes.palettes : strings.page_titles.quality_control;
  return `${name}: ${done} / ${total}`;
}
