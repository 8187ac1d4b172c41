import { SessionWork } from '@/account/SessionWork';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { createTurns } from '@/lib/turns';
import type { SyncResult } from '../sync/SyncManager';
import type { WaitingProduct } from './LibraryDataStore';

/** What the service has taken so often and still lacks is not kept there. */
const mostAttempts = 5;

const versionOf = ({ dbid, updatedAt }: WaitingProduct) => `${dbid} ${updatedAt}`;

/** What the library sync does for one sign-in. */
export class LibraryWork extends SessionWork {
  /** The running pass. */
  pass?: Promise<SyncResult>;
  /** When the latest pass ended that got answers, in milliseconds since 1970; null when the next is due already. */
  endedAt: number | null = null;
  /** Why the latest pass has not come to its end. */
  error?: unknown;

  /** How often each version of a product went up. */
  private readonly attempts = new Map<string, number>();
  private readonly turns = new Map<string, ReturnType<typeof createTurns>>();
  private readonly waitingDownloads = new Map<string, Promise<void>>();

  /** `isNetworkAllowed`: whether the sync may run over the network that the phone has by now. */
  constructor(readonly isNetworkAllowed: () => Promise<boolean>) {
    super();
  }

  /** Whether a product may still be taken. One that was refused goes up again once it has changed, or the app starts. */
  canGoUp(product: WaitingProduct): boolean {
    return (this.attempts.get(versionOf(product)) ?? 0) < mostAttempts;
  }

  noteAttempt(product: WaitingProduct, isRefused: boolean): void {
    const version = versionOf(product);
    this.attempts.set(version, isRefused ? mostAttempts : (this.attempts.get(version) ?? 0) + 1);
  }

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
