import { CurrentUser } from '@/account/CurrentUser';
import type { Database } from '@/platform/database/types';
import { datastoreEnvironment } from './environment';
import { AccountDatabase } from './file/AccountDatabase';
import { accountFile } from './file/accountFile';
import { accountKey } from './file/accountKey';
import { claimForUser } from './file/claimForUser';
import { BaseStore } from './stores/BaseStore';
import { CalibrationStore } from './stores/CalibrationStore';
import { InspectionStore } from './stores/InspectionStore';
import { PaletteItemStore } from './stores/PaletteItemStore';
import { PaletteStore } from './stores/PaletteStore';
import { ScanStore } from './stores/ScanStore';
import { VerificationStore } from './stores/VerificationStore';
import { SyncKey } from './sync/SyncKey';

/**
 * The signed-in account's database. Read its stores anew at each use: another account brings others. While the file is
 * being opened they wait for it.
 */
class AccountDataStore {
  baseStore = new BaseStore();
  scanStore = new ScanStore();
  paletteItemStore = new PaletteItemStore();
  paletteStore = new PaletteStore();
  inspectionStore = new InspectionStore();
  calibrationStore = new CalibrationStore();
  verificationStore = new VerificationStore();

  private readonly file = new AccountDatabase({
    fileOf: (key) => ({ ...accountFile(key), claim: claimForUser() }),
    onChange: (db) => this.use(db),
    onOpened: () => void this.eventEmitter.emit('db_ready'),
    onFailed: () => void this.eventEmitter.emit('db_failed'),
  });

  /** Nothing until the account's database is open. */
  get db(): Database | null {
    return this.file.opened;
  }

  get eventEmitter() {
    return this.baseStore.eventEmitter;
  }

  /** Whether the account's file could not be opened; another start may succeed. */
  get isUnreadable(): boolean {
    return this.file.hasFailed;
  }

  /** Whether it is open for the account that is signed in, not still for the one before. */
  get isReady(): boolean {
    return this.db !== null && this.file.isOfSession;
  }

  /** Opens the database of the key in the place of the one before. Fails when its tables can't be read or made. */
  startAndInit(key: string): Promise<void> {
    return this.file.start(key);
  }

  /** Does nothing when the next sign-in has opened a database already. */
  closeDB(): Promise<void> {
    const isInUse = CurrentUser.isAuthed && this.file.isOfSession;
    return isInUse ? Promise.resolve() : this.file.close();
  }

  /** For an account that exists no more: with the same address somebody may make a new one. */
  deleteAccountData(email: string, packageIds: readonly number[]): Promise<void> {
    return this.file.delete(accountKey(email), () => SyncKey.forgetAll(packageIds));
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

  private use(db: Database | null): void {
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
