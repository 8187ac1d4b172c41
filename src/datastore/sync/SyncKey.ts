import { CurrentUser } from '@/account/CurrentUser';
import { keyValue } from '@/platform/keyValue';
import type { LostTimes } from './lostTimes';

/** Local time. */
const beforeEverything = '1995-12-17T03:24:00';

/**
 * Up to which change the phone has downloaded a collection. Each package of the account has cursors of its own; they
 * only move forward, until the cloud loses data.
 */
export class SyncKey {
  private static readonly all: SyncKey[] = [];

  static readonly Palettes = new SyncKey('_last_palette_downsync');
  static readonly PaletteItems = new SyncKey('_last_palette_items_downsync');
  static readonly Scans = new SyncKey('_last_scan_downsync');
  /** Scans of spectral instruments. They are searched apart from the others. */
  static readonly Spectrums = new SyncKey('_last_spectrum_downsync');
  static readonly Inspections = new SyncKey('_last_inspection_download');

  constructor(private readonly prefix: string) {
    SyncKey.all.push(this);
  }

  async lastSyncDate(): Promise<Date> {
    return new Date((await keyValue.get(this.key())) ?? beforeEverything);
  }

  async setSyncDate(date: Date): Promise<void> {
    await keyValue.set(this.key(), date.toISOString());
  }

  async hasSyncedBefore(): Promise<boolean> {
    return (await keyValue.get(this.key())) !== null;
  }

  /** For what is the same in all packages: the active one has what any of these has brought. */
  async continueFrom(packageIds: readonly number[]): Promise<void> {
    const dates = await Promise.all(packageIds.map((id) => keyValue.get(this.keyOf(id))));
    const latest = dates
      .filter((date) => date !== null)
      .sort()
      .at(-1);
    if (latest) await this.setSyncDate(new Date(latest));
  }

  static async haveAllSyncedBefore(keys: readonly SyncKey[]): Promise<boolean> {
    return !(await Promise.all(keys.map((key) => key.hasSyncedBefore()))).includes(false);
  }

  /** The latest change among documents of the service; without documents the cursor itself. */
  async findLatestUpdatedAt(docs: readonly { updatedAt?: unknown }[]): Promise<Date> {
    if (docs.length === 0) return this.lastSyncDate();
    const times = docs.map(({ updatedAt }) => Date.parse(String(updatedAt ?? beforeEverything)));
    return new Date(Math.max(...times));
  }

  /** Where the cloud has lost data, the phone asks anew for what came after them. */
  static async turnBack({ since, has }: LostTimes): Promise<void> {
    for (const { id } of CurrentUser.subscriptions) {
      for (const key of SyncKey.all.map((each) => each.keyOf(id))) {
        if (has(await keyValue.get(key))) await keyValue.set(key, since);
      }
    }
  }

  /** With its database the account has lost all that it had downloaded. */
  static async forgetAll(
    packageIds: readonly number[] = CurrentUser.subscriptions.map(({ id }) => id),
  ): Promise<void> {
    const keys = packageIds.flatMap((id) => SyncKey.all.map((key) => key.keyOf(id)));
    await keyValue.removeMany(keys);
  }

  private key(): string {
    const { active_subscription } = CurrentUser;
    if (!active_subscription) throw new Error(`SyncKey: no active subscription for key "${this.prefix}"`);
    return this.keyOf(active_subscription.id);
  }

  private keyOf(packageId: number): string {
    return `${this.prefix}-${packageId}`;
  }
}
