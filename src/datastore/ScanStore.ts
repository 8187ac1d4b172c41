import { Scan } from '@/color/Scan';
import type { SqlRow } from '@/platform/database.types';
import { toText } from '@/platform/json';
import { isInList } from './codec/isInList';
import { HistoryStore } from './HistoryStore';
import { lacksScan } from './PaletteItemStore';
import type { Page } from './SyncedStore';
import type { SharedRecord } from './sync/merge/CloudTable';
import { TABLE } from './TABLE';

/** Others are here for the colors saved from them. Their time stands below zero. */
const isInHistory = 'coalesce(locallyCreatedAtUnix, 0) >= 0';

/**
 * The scans that the user took. They are written with their own times and flags: whoever changes a saved scan and
 * wants the change uploaded sets its `isSynced` to false.
 */
export class ScanStore extends HistoryStore<Scan> {
  readonly table = TABLE.SCANS;

  override readonly getCount = (): Promise<number> => this.count(`isDeleted = 0 AND ${isInHistory}`);
  override readonly getAll = (page: Page = {}): Promise<Scan[]> => this.selectPage(page, isInHistory);

  /** Those that edited colors lack, and those that have come for such, as the phone has them. */
  readonly getWantedByItems = async (): Promise<SharedRecord[]> => {
    const found = await this.executeSql(
      `SELECT uuid, json ->> '$.updatedAt' AS updatedAt FROM Scans
        WHERE isDeleted IN (0, 1) AND NOT ${isInHistory} AND isSynced = 1
        UNION ALL SELECT DISTINCT scan_uuid, NULL FROM PaletteItems WHERE ${lacksScan}`,
    );
    return (found?.rows ?? []).map(({ uuid, updatedAt }) => ({
      uuid: String(uuid),
      updatedAt: toText(updatedAt),
    }));
  };

  readonly listInHistory = async (uuids: readonly string[], isListed: boolean): Promise<void> => {
    const time = `${isListed ? '' : '-'}abs(locallyCreatedAtUnix)`;
    await this.dbToWrite.run(`UPDATE Scans SET locallyCreatedAtUnix = ${time} WHERE uuid ${isInList}`, [
      JSON.stringify(uuids),
    ]);
  };

  readonly getAllUnsynced = (): Promise<Scan[]> => this.selectUnsynced();

  protected fromDocument(document: unknown): Scan {
    return new Scan(document);
  }

  protected override toItem(row: SqlRow): Scan {
    const { locallyCreatedAtUnix } = row;
    const scan = super.toItem({ ...row, locallyCreatedAtUnix: Math.abs(Number(locallyCreatedAtUnix)) });
    // Whoever saves the bare reading again makes a new record of it, which takes the time from here.
    scan.colorReading.locallyCreatedAt = scan.locallyCreatedAt;
    return scan;
  }

  protected override beforeReplace(): void {}

  protected announce(): void {
    this.eventEmitter.emit('scans_updated', 'local');
  }
}
