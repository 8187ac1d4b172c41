import { Scan } from '@/color/Scan';
import type { SqlRow } from '@/platform/database.types';
import { toText } from '@/platform/json';
import { isInHistory } from './folderScans';
import { HistoryStore } from './HistoryStore';
import { lacksScan } from './PaletteItemStore';
import type { Page } from './SyncedStore';
import type { SharedRecord } from './sync/merge/CloudTable';
import { TABLE } from './TABLE';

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
      `SELECT uuid, json ->> '$.updatedAt' AS updatedAt FROM FolderScans JOIN Scans USING (uuid) WHERE isSynced = 1
        UNION ALL SELECT DISTINCT scan_uuid, NULL FROM PaletteItems WHERE ${lacksScan}`,
    );
    return (found?.rows ?? []).map(({ uuid, updatedAt }) => ({
      uuid: String(uuid),
      updatedAt: toText(updatedAt),
    }));
  };

  readonly getAllUnsynced = (): Promise<Scan[]> => this.selectUnsynced();

  protected fromDocument(document: unknown): Scan {
    return new Scan(document);
  }

  protected override toItem(row: SqlRow): Scan {
    const scan = super.toItem(row);
    // Whoever saves the bare reading again makes a new record of it, which takes the time from here.
    scan.colorReading.locallyCreatedAt = scan.locallyCreatedAt;
    return scan;
  }

  protected override beforeReplace(): void {}

  protected announce(): void {
    this.eventEmitter.emit('scans_updated', 'local');
  }
}
