import { CurrentUser } from '@/account/CurrentUser';
import { SessionWork } from '@/account/SessionWork';
import { isUnanswered } from '@/platform/fetch/requestError';
import { DataStore } from '../DataStore';
import { isAnswering } from './appData/isAnswering';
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
 * has changed, or the service has fallen silent, it has nothing more to do.
 */
export class SyncPass extends SessionWork {
  /** The stores of the pass's own database, whatever is open by now. */
  readonly stores = storesInUse();
  isCancelled = false;
  /** Not even a small question gets an answer any more. */
  isSilent = false;
  /** Something went up, of which the account's other devices don't know yet. */
  hasUploaded = false;
  /** No download has failed. */
  hasEverything = false;
  /** Another pass is to follow soon: somebody has asked for it, or something had to be left to it. */
  needsFollowUp = false;
  /** When the cloud has last said whether it has lost anything. */
  knowsLossesAt = 0;
  progress?: SyncProgress;
  /** Brings what somebody waits for. Stages of many steps call it before each. */
  urgentWork?: () => Promise<void>;
  /** What the first download of scans leaves to the second. */
  scanProgresses: readonly ScanProgress[] = [];

  private readonly packageId = CurrentUser.active_subscription?.id;
  private readonly db = DataStore.db;

  /** `isAnswer`: another device has asked for the pass, and nothing else. */
  constructor(readonly isAnswer: boolean) {
    super();
  }

  override isCurrent(): boolean {
    const isSamePackage = this.packageId === CurrentUser.active_subscription?.id;
    return super.isCurrent() && isSamePackage && this.db === DataStore.db && !this.isSilent;
  }

  /** A request without an answer may have been too large for the network. Else all that follow would wait in vain too. */
  override async wait<Answer>(answer: Promise<Answer>): Promise<Answer> {
    try {
      return await super.wait(answer);
    } catch (error) {
      if (isUnanswered(error) && this.isCurrent() && !(await isAnswering())) this.isSilent = true;
      throw error;
    }
  }

  protected override failWhenOutdated(): void {
    if (this.isSilent) throw new Error('The service is silent.');
    super.failWhenOutdated();
  }

  report(progress: SyncProgress): void {
    this.progress = progress;
    this.stores.baseStore.eventEmitter.emit('sync_progress');
  }
}
