import { currentSession } from '@/account/currentSession';
import { appTracker } from '@/app/tracking/appTracker';
import { createTurns } from '@/lib/turns';
import { isDatabaseDamaged } from '@/platform/database/isDatabaseDamaged';
import type { Database } from '@/platform/database/types';
import { type DatabaseFile, deleteDatabaseFile, openDatabaseFile } from './databaseFile';
import { lateDatabase } from './lateDatabase';

interface Owner {
  fileOf(key: string): DatabaseFile;
  /** From now on everything goes to this database, open or not yet; without one there is nothing to read. */
  onChange?(db: Database | null): void;
  /** It is open. Comes once more when a damaged file was begun anew. */
  onOpened?(): void;
  onFailed?(): void;
}

/** A database of whoever is signed in. While its file is being opened, whatever it is asked waits. */
export class AccountDatabase {
  /** Nothing until the file is open. */
  opened: Database | null = null;
  /** Open or not yet. */
  current: Database | null = null;

  private key?: string;
  private session = currentSession();
  private opening: Promise<unknown> = Promise.resolve();
  private readonly inTurn = createTurns();

  constructor(private readonly owner: Owner) {}

  /** Whether it was started for the account that is signed in, not for the one before. */
  get isOfSession(): boolean {
    return this.session.isCurrent();
  }

  /** Whether the file could not be opened. Until a start succeeds there is nothing to read, whatever the file holds. */
  get hasFailed(): boolean {
    return this.current !== null && this.key === undefined;
  }

  /** Opens the file of the key in the place of the one before. Fails when its tables can't be read or made. */
  start(key: string): Promise<void> {
    this.session = currentSession();
    // Another package needs no other file, and meanwhile no scan may find it closed.
    if (this.key !== key) this.open(key);
    return this.announceOpened();
  }

  close(): Promise<void> {
    const { current } = this;
    this.use(null);
    return this.inTurn(async () => current?.close().catch(() => {}));
  }

  /** Removes the file of the key. The next start waits until that is done, and whatever else has to go with it. */
  async delete(key: string, deleteMore?: () => Promise<void>): Promise<void> {
    if (this.key === key) void this.close();
    await this.inTurn(async () => {
      await deleteDatabaseFile(this.owner.fileOf(key));
      await deleteMore?.();
    });
  }

  private open(key: string, options?: { isDamaged: boolean }): void {
    void this.close();
    const file = this.owner.fileOf(key);
    const opening = this.inTurn(() => openDatabaseFile(file, options));
    const db = lateDatabase(opening, (error) => {
      // Some damage shows only when its part of the file is read.
      if (db !== this.opened || !isDatabaseDamaged(error)) return;
      this.open(key, { isDamaged: true });
      this.announceOpened().catch((failure) => appTracker.captureException(failure));
    });
    this.use(db, key);
    this.opening = opening.then(
      () => {
        if (this.current === db) this.opened = db;
      },
      (error) => {
        if (this.current === db) {
          // The next start tries again.
          this.key = undefined;
          this.owner.onFailed?.();
        }
        throw error;
      },
    );
  }

  private async announceOpened(): Promise<void> {
    const { opening } = this;
    await opening;
    if (opening === this.opening) this.owner.onOpened?.();
  }

  private use(db: Database | null, key?: string): void {
    this.opened = null;
    this.current = db;
    this.key = key;
    this.owner.onChange?.(db);
  }
}
