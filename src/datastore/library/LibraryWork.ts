import { SessionWork } from '@/account/SessionWork';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { createTurns } from '@/platform/storage/turns';
import type { SyncResult } from '../sync/SyncManager';

/** What the library sync does for one sign-in. */
export class LibraryWork extends SessionWork {
  /** The running pass. */
  pass?: Promise<SyncResult>;
  /** Libraries of which something went up since their latest download began. */
  readonly uploadedGroups = new Set<string>();
  /** Products that went up and haven't come back yet: they are no news of others. */
  readonly uploadedProducts = new Set<string>();
  /** When the latest pass ended, in milliseconds since 1970; null when the next is due already. */
  endedAt: number | null = null;

  private readonly turns = new Map<string, ReturnType<typeof createTurns>>();
  private readonly waitingDownloads = new Map<string, Promise<void>>();

  /** What fills or empties a library takes turns. Until it ends, well or not, nobody can open the library. */
  inTurn(groupId: string, run: () => Promise<void>): Promise<void> {
    const inTurn = this.turns.get(groupId) ?? createTurns();
    this.turns.set(groupId, inTurn);
    return inTurn(async () => {
      this.failWhenOutdated();
      storeActions.addProductGroupSync(groupId);
      try {
        await run();
      } finally {
        this.release(groupId);
      }
    });
  }

  /** Like `inTurn`, but all who wait at the same time share one download. */
  downloadOnce(groupId: string, run: () => Promise<void>): Promise<void> {
    const waiting = this.waitingDownloads.get(groupId);
    if (waiting) return waiting;
    const download = this.inTurn(groupId, () => {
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
