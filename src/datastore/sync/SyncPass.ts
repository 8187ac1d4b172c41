import { CurrentUser } from '@/account/CurrentUser';
import { SessionWork } from '@/account/SessionWork';
import { DataStore } from '../DataStore';
import type { ScanProgress } from './download/downsyncScans';

function storesInUse() {
  const { baseStore, scanStore, paletteItemStore, paletteStore } = DataStore;
  const { inspectionStore, calibrationStore, verificationStore } = DataStore;
  const synced = { scanStore, paletteItemStore, paletteStore, inspectionStore };
  return { baseStore, ...synced, calibrationStore, verificationStore };
}

/** How far a download is that takes many steps. */
export interface SyncProgress {
  kind: 'folders' | 'jobs';
  done: number;
  total: number;
}

/**
 * One run of the sync. It belongs to the session, the package and the database that it began with: once one of them
 * has changed, it has nothing more to do.
 */
export class SyncPass extends SessionWork {
  /** Of the pass's own database, whatever is open by now. */
  readonly stores = storesInUse();
  isCancelled = false;
  /** Something went up, of which the account's other devices don't know yet. */
  hasUploaded = false;
  /** Something had to be left to the next pass, which is to come soon. */
  needsFollowUp = false;
  progress?: SyncProgress;
  /** Brings what somebody waits for. Stages of many steps call it before each. */
  urgentWork?: () => Promise<void>;
  /** Items whose pictures the service refuses for good. */
  readonly hopelessPictures = new Set<string>();
  /** What the first download of scans leaves to the second. */
  scanProgresses: readonly ScanProgress[] = [];

  private readonly packageId = CurrentUser.active_subscription?.id;
  private readonly db = DataStore.db;

  /** `isAnswer`: another device has asked for the pass, and nothing else. */
  constructor(readonly isAnswer: boolean) {
    super();
  }

  override isCurrent(): boolean {
    return (
      super.isCurrent() && this.packageId === CurrentUser.active_subscription?.id && this.db === DataStore.db
    );
  }

  report(progress: SyncProgress): void {
    this.progress = progress;
    this.stores.baseStore.eventEmitter.emit('sync_progress');
  }
}
