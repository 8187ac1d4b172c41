import { CurrentUser } from '@/account/CurrentUser';
import { currentSession } from '@/account/currentSession';
import { appTracker } from '@/app/tracking/appTracker';
import type { Database } from '@/platform/database.types';
import { isDatabaseDamaged } from '@/platform/isDatabaseDamaged';
import { createTurns } from '@/platform/storage/turns';
import { deleteAccountFile, openAccountFile } from './accountFile';
import { accountKey } from './accountKey';
import { BaseStore } from './BaseStore';
import { CalibrationStore } from './CalibrationStore';
import { datastoreEnvironment } from './environment';
import { InspectionStore } from './InspectionStore';
import { lateDatabase } from './lateDatabase';
import { PaletteItemStore } from './PaletteItemStore';
import { PaletteStore } from './PaletteStore';
import { ScanStore } from './ScanStore';
import { SyncKey } from './sync/SyncKey';
import { VerificationStore } from './VerificationStore';

/**
 * The signed-in account's database. Read its stores anew at each use: another account brings others. While the file is
 * being opened they wait for it.
 */
class AccountDataStore {
  /** Nothing until the account's database is open. */
  db: Database | null = null;
  baseStore = new BaseStore();
  scanStore = new ScanStore();
  paletteItemStore = new PaletteItemStore();
  paletteStore = new PaletteStore();
  inspectionStore = new InspectionStore();
  calibrationStore = new CalibrationStore();
  verificationStore = new VerificationStore();

  private key?: string;
  private session = currentSession();
  /** What the stores write to, open or not yet. */
  private database: Database | null = null;
  private opening: Promise<unknown> = Promise.resolve();
  private readonly inTurn = createTurns();

  get eventEmitter() {
    return this.baseStore.eventEmitter;
  }

  /** Whether it is open for the account that is signed in, not still for the one before. */
  get isReady(): boolean {
    return this.db !== null && this.session.isCurrent();
  }

  /** Opens the database of the key in the place of the one before. Fails when its tables can't be read or made. */
  startAndInit(key: string): Promise<void> {
    this.session = currentSession();
    // Another package needs no other file, and meanwhile no scan may find it closed.
    if (this.key !== key) this.open(key);
    return this.announceOpened();
  }

  /** Does nothing when the next sign-in has opened a database already. */
  closeDB(): Promise<void> {
    const isInUse = CurrentUser.isAuthed && this.session.isCurrent();
    return isInUse ? Promise.resolve() : this.close();
  }

  /** For an account that exists no more: with the same address somebody may make a new one. */
  async deleteAccountData(email: string, packageIds: readonly number[]): Promise<void> {
    const key = accountKey(email);
    if (this.key === key) void this.close();
    await this.inTurn(async () => {
      await deleteAccountFile(key);
      await SyncKey.forgetAll(packageIds);
    });
  }

  /** Whether anything waits for upload. */
  async needsUpsync(): Promise<boolean> {
    const { scanStore, paletteItemStore, paletteStore, inspectionStore } = this;
    for (const store of [scanStore, paletteItemStore, paletteStore, inspectionStore]) {
      if (await store.needsUpsync()) return true;
    }
    for (const { hasWork } of datastoreEnvironment().syncedServices) if (await hasWork()) return true;
    return false;
  }

  private open(key: string, options?: { isDamaged: boolean }): void {
    void this.close();
    const opening = this.inTurn(() => openAccountFile(key, options));
    const db = lateDatabase(opening, (error) => {
      // Some damage shows only when its part of the file is read.
      if (db !== this.db || !isDatabaseDamaged(error)) return;
      this.open(key, { isDamaged: true });
      this.announceOpened().catch((failure) => appTracker.captureException(failure));
    });
    this.use(db, key);
    this.opening = opening.then(
      () => {
        if (this.database === db) this.db = db;
      },
      (error) => {
        // The next start tries again.
        if (this.database === db) this.key = undefined;
        throw error;
      },
    );
  }

  private async announceOpened(): Promise<void> {
    const { opening } = this;
    await opening;
    if (opening === this.opening) this.eventEmitter.emit('db_ready');
  }

  private close(): Promise<void> {
    const { database } = this;
    this.use(null);
    return this.inTurn(async () => database?.close().catch(() => {}));
  }

  private use(db: Database | null, key?: string): void {
    this.db = null;
    this.database = db;
    this.key = key;
    this.baseStore = new BaseStore(db);
    this.scanStore = new ScanStore(db);
    this.paletteItemStore = new PaletteItemStore(db);
    this.paletteStore = new PaletteStore(db);
    this.inspectionStore = new InspectionStore(db);
    this.calibrationStore = new CalibrationStore(db);
    this.verificationStore = new VerificationStore(db);
  }
}

export const DataStore = new AccountDataStore();
