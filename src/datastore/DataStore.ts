import { CurrentUser } from '@/account/CurrentUser';
import { currentSession } from '@/account/currentSession';
import { appTracker } from '@/app/tracking/appTracker';
import { database } from '@/platform/database';
import type { Database } from '@/platform/database.types';
import { createTurns } from '@/platform/storage/turns';
import { themeManager } from '@/theme/themeManager';
import { BaseStore } from './BaseStore';
import { CalibrationStore } from './CalibrationStore';
import { InspectionStore } from './InspectionStore';
import { migrate } from './migrations/migrate';
import { PaletteItemStore } from './PaletteItemStore';
import { PaletteStore } from './PaletteStore';
import { QCTable } from './qcTables/QCTable';
import { ScanStore } from './ScanStore';
import { VerificationStore } from './VerificationStore';

/** The signed-in account's database. Read its stores anew at each use: another account brings others. */
class AccountDataStore {
  /** Nothing while no account's database is open. */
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
    const session = currentSession();
    return this.inTurn(async () => {
      // Another package needs no other file, and meanwhile no scan may find it closed.
      if (this.key !== key) await this.open(key);
      if (!this.db) return;
      this.session = session;
      this.eventEmitter.emit('db_ready');
    });
  }

  /** Does nothing when its turn comes after the next sign-in has opened a database. */
  closeDB(): Promise<void> {
    return this.inTurn(async () => {
      const isInUse = CurrentUser.isAuthed && this.session.isCurrent();
      if (!isInUse) await this.close();
    });
  }

  /** Whether anything waits for upload. */
  async needsUpsync(): Promise<boolean> {
    const { scanStore, paletteItemStore, paletteStore, inspectionStore } = this;
    for (const store of [scanStore, paletteItemStore, paletteStore, inspectionStore]) {
      if (await store.needsUpsync()) return true;
    }
    return this.qcNeedsUpsync();
  }

  async qcNeedsUpsync(): Promise<boolean> {
    const { db } = this;
    if (!db || !themeManager.isBrantix || CurrentUser.isAnonymous) return false;
    try {
      for (const table of Object.values(QCTable)) {
        const { rows } = await db.run(`SELECT 1 FROM ${table} WHERE isSynced = 0 LIMIT 1`);
        if (rows.length > 0) return true;
      }
    } catch {
      // The next check asks again.
    }
    return false;
  }

  private async open(key: string): Promise<void> {
    await this.close();
    // Without its database the app still measures and searches.
    const db = await database.open(`appdata-${key}.db`).catch((error) => {
      appTracker.captureException(error);
      return null;
    });
    if (!db) return;
    try {
      await migrate(db);
    } catch (error) {
      await db.close().catch(() => {});
      throw error;
    }
    this.use(db, key);
  }

  private async close(): Promise<void> {
    const { db } = this;
    this.use(null);
    await db?.close().catch(() => {});
  }

  private use(db: Database | null, key?: string): void {
    this.db = db;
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
