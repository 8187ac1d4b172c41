import { SessionWork } from '@/account/SessionWork';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { createTurns } from '@/lib/turns';
import type { SyncResult } from '../sync/SyncManager';
import { UploadQueue } from './UploadQueue';

/** What the library sync does for one sign-in. */
export class LibraryWork extends SessionWork {
  /** The running pass. */
  pass?: Promise<SyncResult>;
  /** When the latest pass ended that got answers, in milliseconds since 1970; null when the next is due already. */
  endedAt: number | null = null;
  /** Why the latest pass has not brought everything. */
  error?: unknown;

  readonly uploads = new UploadQueue();

  private readonly turns = new Map<string, ReturnType<typeof createTurns>>();
  private readonly waitingDownloads = new Map<string, Promise<void>>();

  /** `isNetworkAllowed`: whether the sync may run over the network that the phone has by now. */
  constructor(readonly isNetworkAllowed: () => Promise<boolean>) {
    super();
  }

  /** What changes a library takes turns. */
  inTurn(groupId: string, run: () => Promise<void>): Promise<void> {
    const inTurn = this.turns.get(groupId) ?? createTurns();
    this.turns.set(groupId, inTurn);
    return inTurn(async () => {
      this.failWhenOutdated();
      await run();
    });
  }

  /** For what fills or empties a library. Until it ends, well or not, nobody can open the library. */
  whileClosed(groupId: string, run: () => Promise<void>): Promise<void> {
    return this.inTurn(groupId, async () => {
      storeActions.addProductGroupSync(groupId);
      try {
        await run();
      } finally {
        this.release(groupId);
      }
    });
  }

  /** Like `whileClosed`, but all who wait at the same time share one download. */
  downloadOnce(groupId: string, run: () => Promise<void>): Promise<void> {
    const waiting = this.waitingDownloads.get(groupId);
    if (waiting) return waiting;
    const download = this.whileClosed(groupId, () => {
      this.waitingDownloads.delete(groupId);
      return run();
    });
    this.waitingDownloads.set(groupId, download);
    return download;
  }

  private release(groupId: string): void {
    if (!this.isCurrent()) return;
    const { currentlySyncingLibraries } = store.getState().app.qpSyncState;
    const isAnotherBusy = currentlySyncingLibraries.some((id) => id !== groupId);
    storeActions.removeProductGroupSync(groupId, this.pass !== undefined || isAnotherBusy);
  }
}
