import { isRecord, toNumber } from '@/lib/json';
import type { SqlRow } from '@/platform/database/types';
import { AccountWork } from '../AccountWork';

const firstPauseMs = 10_000;
const longestPauseMs = 300_000;

const pauseAfter = (failures: number) =>
  failures === 0 ? 0 : Math.min(longestPauseMs, firstPauseMs * 2 ** (failures - 1));

const isDue = ({ retryCount, lastAttemptAt }: SqlRow, now: number): boolean =>
  now - (toNumber(lastAttemptAt) ?? 0) >= pauseAfter(toNumber(retryCount) ?? 0);

const messageOf = (error: unknown): string =>
  isRecord(error) && typeof error.message === 'string' ? error.message : String(error);

/**
 * A table of things that the service has yet to be told. Each is tried with growing pauses until it has worked, also
 * after a restart.
 */
export class RetryQueue {
  private running?: AccountWork;

  constructor(
    private readonly table: string,
    private readonly keyColumns: readonly string[],
    private readonly apply: (row: SqlRow, work: AccountWork) => Promise<void>,
    /** Rows that the account may see to. */
    private readonly isOwn: (row: SqlRow, work: AccountWork) => boolean = () => true,
  ) {}

  /**
   * What is waiting already keeps its pause. `isAnew`: there is more to do since, so that it is tried once more when that
   * happens during an attempt. Fails when it can't be stored.
   */
  async add(row: SqlRow, { isAnew = false } = {}): Promise<void> {
    const { db } = new AccountWork().store;
    if (!db) throw new Error('QC data store is unavailable');
    const all: SqlRow = { ...row, retryCount: 0, lastAttemptAt: 0, createdAt: Date.now(), lastError: null };
    const columns = Object.keys(all);
    await db.run(
      `INSERT INTO ${this.table} (${columns.join(', ')}) VALUES (${columns.map(() => '?').join(', ')})
        ON CONFLICT DO ${isAnew ? 'UPDATE SET createdAt = excluded.createdAt' : 'NOTHING'}`,
      Object.values(all),
    );
  }

  /** Also what pauses. */
  async hasRows(): Promise<boolean> {
    const found = await new AccountWork().store.db
      ?.run(`SELECT 1 FROM ${this.table} LIMIT 1`)
      .catch(() => undefined);
    return found?.rows.length === 1;
  }

  /** Whether there is something to try now. */
  async hasDue(): Promise<boolean> {
    const due = await this.readDue(new AccountWork()).catch(() => []);
    return due.length > 0;
  }

  private async readDue(work: AccountWork): Promise<SqlRow[]> {
    const found = await work.store.db?.run(`SELECT * FROM ${this.table}`);
    const now = Date.now();
    return (found?.rows ?? []).filter((row) => this.isOwn(row, work) && isDue(row, now));
  }

  /**
   * Tries what is due, one after the other. Returns at once while it is at it already. `isAnew`: the reason for the
   * failures may be gone, so that no pause counts.
   */
  async drain({ isAnew = false } = {}): Promise<void> {
    if (this.running?.isCurrent()) return;
    const work = new AccountWork();
    const { db } = work.store;
    if (!db || !work.email) return;
    this.running = work;
    try {
      if (isAnew) await db.run(`UPDATE ${this.table} SET lastAttemptAt = 0`);
      for (const row of await this.readDue(work)) {
        if (!work.isCurrent()) return;
        await this.attempt(row, work);
      }
    } finally {
      if (this.running === work) this.running = undefined;
    }
  }

  private async attempt(row: SqlRow, work: AccountWork): Promise<void> {
    const isRow = this.keyColumns.map((column) => `${column} = ?`).join(' AND ');
    const keys = this.keyColumns.map((column) => row[column]);
    try {
      await this.apply(row, work);
      await work.store.db?.run(`DELETE FROM ${this.table} WHERE ${isRow} AND createdAt IS ?`, [
        ...keys,
        row.createdAt,
      ]);
    } catch (error) {
      // What ended with its account is no failure, and goes on with the next sign-in.
      if (!work.isCurrent()) return;
      await work.store.db?.run(
        `UPDATE ${this.table} SET retryCount = retryCount + 1, lastAttemptAt = ?, lastError = ? WHERE ${isRow}`,
        [Date.now(), messageOf(error), ...keys],
      );
    }
  }
}
