import { codeSeparator, firstCodeOf } from '@/color/items/firstCodeOf';
import { unixNow } from '@/datastore/codec/recordTimes';
import { type JsonRecord, toRecord, toText } from '@/lib/json';
import type { SqlRow, SqlValue } from '@/platform/database/types';
import { isInList } from '../codec/isInList';
import { prepInsertStatement } from '../codec/statements';
import { genInsertParams, genPropsFromDBRow } from '../codec/syncedRows';
import { markAsChanged } from '../markAsChanged';
import { productCodeIdentifierForLookup } from '../productCodes';
import { detailPlaces, readDetails, writeDetails } from '../records/itemDetails';
import { PaletteItem } from '../records/PaletteItem';
import { type LocalWrite, newestFirst, type Page, SyncedStore } from './SyncedStore';
import { TABLE } from './TABLE';

type Condition = [sql: string, values: SqlValue[]];
type IdColumn = 'product_code' | 'scan_uuid' | 'product_uuid';
type PageOfPalette = Page & { paletteID: string };

const isLive = 'isDeleted = 0';

const has = (column: IdColumn, value: string): Condition => [`${column} = ?`, [value]];

/**
 * A product with several codes is known by the first, whether all of them are asked for or one. The column holds
 * all, so "A • B" is found between "A • " and "A •!", the next text that an index can name.
 */
function hasProductCode(identifier: string): Condition {
  const first = firstCodeOf(identifier);
  return [
    '(product_code = ? OR product_code BETWEEN ? AND ?)',
    [first, `${first}${codeSeparator}`, `${first}${codeSeparator.trimEnd()}!`],
  ];
}

/** The folders of items that the cloud has in another version. What it has always refused was never there. */
export const palettesOfUnsynced = `SELECT paletteID FROM PaletteItems
  WHERE isSynced = 0 AND (syncFailCount < 3 OR json_valid(json) AND json ->> '$.updatedAt' > '')`;

const isInLivePalette = `${isLive} AND paletteID IN (SELECT uuid FROM Palettes WHERE isDeleted = 0)`;

/**
 * The folder itself hasn't changed: going up, it would overwrite what another phone did to it. Nor may the time move of
 * one that is being uploaded, or it would go up again.
 */
const touchOf = (paletteID: string): LocalWrite => ({
  table: TABLE.PALETTES,
  uuids: [],
  statement: [
    'UPDATE Palettes SET locallyUpdatedAtUnix = ? WHERE uuid = ? AND isSynced = 1',
    [unixNow(), paletteID],
  ],
});

/** SQL: whether a scan says something that the colour saved from it doesn't. */
const saysMoreThanItem = detailPlaces
  .map(({ inScan, inItem }) => {
    const own = `CASE WHEN json_valid(PaletteItems.json) THEN PaletteItems.json ->> '$.${inItem}' END`;
    return `coalesce(Scans.json ->> '$.extra_data.${inScan}', '') NOT IN ('', coalesce(${own}, ''))`;
  })
  .join(' OR ');

/** The column has whole seconds. Exports write when a colour was saved as exactly as its JSON knows. */
function exactTimeOf({ locallyCreatedAt }: JsonRecord, { locallyCreatedAtUnix }: SqlRow) {
  const time = toText(locallyCreatedAt) ?? '';
  return Math.floor(Date.parse(time) / 1000) === locallyCreatedAtUnix ? { locallyCreatedAt: time } : {};
}

/** The colours in the user's folders. */
export class PaletteItemStore extends SyncedStore<PaletteItem> {
  readonly table = TABLE.PALETTE_ITEMS;
  protected override readonly columns = `*, (
    SELECT CASE WHEN json_valid(Scans.json) THEN Scans.json -> '$.extra_data' END
    FROM Scans
    WHERE Scans.uuid = PaletteItems.scan_uuid AND Scans.isDeleted = 0
  ) AS scanExtraData`;

  readonly getAll = ({ skip, take = 500 }: Page = {}): Promise<PaletteItem[]> =>
    this.selectPage({ skip, take });

  readonly getAllByPaletteID = ({ paletteID, ...page }: PageOfPalette): Promise<PaletteItem[]> =>
    this.selectPage(page, 'paletteID = ?', [paletteID]);

  readonly getUUIDsByPaletteID = ({ paletteID, skip = 0, take = 50 }: PageOfPalette): Promise<string[]> =>
    this.selectTexts('uuid', `${isLive} AND paletteID = ? ${newestFirst} LIMIT ? OFFSET ?`, [
      paletteID,
      take,
      skip,
    ]);

  readonly getCountByPaletteID = (paletteID: string): Promise<number> =>
    this.count(`${isLive} AND paletteID = ?`, [paletteID]);

  readonly getByID = async (uuid: string): Promise<PaletteItem | null> =>
    (await this.select(`${isLive} AND uuid = ?`, [uuid]))[0] ?? null;

  // In any folder.
  readonly getUUIDsByScanUUID = (scanUUID: string): Promise<string[]> =>
    this.selectTexts('uuid', `${isLive} AND scan_uuid = ?`, [scanUUID]);

  readonly getByScanUUID = (scanUUID: string) => this.selectLive(has('scan_uuid', scanUUID));
  readonly getByProductCode = (code: string) => this.selectLive(hasProductCode(code));
  readonly getByProductUUID = (productUUID: string) => this.selectLive(has('product_uuid', productUUID));

  readonly existsWithProductCode = async (code: string): Promise<boolean> => {
    const [condition, values] = hasProductCode(code);
    const found = await this.selectTexts('uuid', `${isLive} AND ${condition} LIMIT 1`, values).catch(
      () => [],
    );
    return found.length > 0;
  };

  // What is saved at all, in folders that still exist.
  readonly getAllUniqueProductCodes = () => this.selectUnique('product_code');
  readonly getAllUniqueScanUUIDs = () => this.selectUnique('scan_uuid');
  readonly getAllUniqueProductUUIDs = () => this.selectUnique('product_uuid');

  // A folder comes once for each of its items with the value.
  readonly getPaletteUUIDsByProductCode = (code: string) => this.selectPaletteUUIDs(hasProductCode(code));
  readonly getPaletteUUIDsByScanID = (scanUUID: string) =>
    this.selectPaletteUUIDs(has('scan_uuid', scanUUID));
  readonly getPaletteUUIDsByProductUUID = (productUUID: string) =>
    this.selectPaletteUUIDs(has('product_uuid', productUUID));

  readonly getAllUnsynced = (): Promise<PaletteItem[]> => this.selectUnsynced();

  /**
   * What is written on a scan goes for the colors saved from it, so others must have that first. A color that nobody has
   * yet doesn't wait, nor does a deletion: the service may never take the scan.
   */
  protected override readonly waitsForOthers = `${isLive} AND json_valid(json) AND json ->> '$.updatedAt' > ''
    AND scan_uuid IN (SELECT uuid FROM Scans WHERE isSynced = 0 AND syncFailCount < 3 AND json_valid(json))`;

  /**
   * Those whose picture still is a file of some phone. Pictures are no products, and only that is known from an index:
   * `isImage` lies behind the JSON of each row.
   */
  readonly getAllWithUnsyncedImages = (): Promise<PaletteItem[]> =>
    this.select(`${isLive} AND product_uuid IS NULL AND isImage = 1
      AND json_valid(json) AND coalesce(json ->> '$.image.url', '') = ''`);

  /** While the item itself waits to go up, the refusals are its own. */
  readonly countRefusedImage = async (uuid: string): Promise<void> => {
    await this.dbToWrite.run(
      `UPDATE ${this.table} SET syncFailCount = coalesce(syncFailCount, 0) + 1 WHERE uuid = ? AND isSynced = 1`,
      [uuid],
    );
  };

  /** Fails when the item is there already. */
  readonly insert = async (item: PaletteItem): Promise<void> => {
    markAsChanged(item);
    const { uuid, paletteID } = item;
    const statement = prepInsertStatement(this.table, this.toRow(item));
    await this.write({ uuids: [uuid], statement }, touchOf(paletteID));
    this.eventEmitter.emit('palette_updated', paletteID, 'local');
    this.eventEmitter.emit('palette_item_added_or_removed', paletteID);
  };

  protected override besideReplaced({ paletteID }: PaletteItem): LocalWrite[] {
    return [touchOf(paletteID)];
  }

  protected announceReplaced({ uuid, paletteID }: PaletteItem): void {
    this.eventEmitter.emit('palette_updated', paletteID, 'local');
    this.eventEmitter.emit('palette_item_updated', uuid);
  }

  /** The download is silent, since it announces what it has saved itself. */
  readonly bulkInsertOrReplace = async (
    items: readonly PaletteItem[],
    { silent = false } = {},
  ): Promise<void> => {
    if (items.length === 0) return;
    await this.bulkWrite(items);
    if (!silent) this.eventEmitter.emit('palette_item_added_or_removed');
  };

  readonly markAsDeleted = async (items: readonly PaletteItem[]): Promise<void> => {
    await this.softDelete(items.map(({ uuid }) => uuid));
    for (const paletteID of new Set(items.map((item) => item.paletteID))) {
      this.eventEmitter.emit('palette_item_added_or_removed', paletteID);
    }
  };

  readonly markProductCodeItemsAsDeletedInPalette = (code: string, paletteID: string) =>
    this.softDeleteInPalette(hasProductCode(code), paletteID);
  readonly markProductUUIDItemsAsDeletedInPalette = (productUUID: string, paletteID: string) =>
    this.softDeleteInPalette(has('product_uuid', productUUID), paletteID);
  readonly markScanIDItemsAsDeletedInPalette = (scanUUID: string, paletteID: string) =>
    this.softDeleteInPalette(has('scan_uuid', scanUUID), paletteID);

  /** For scans that are about to be deleted: what only they say of the colours saved from them is written on these. */
  readonly keepTextsOfScans = async (scanUUIDs: readonly string[]): Promise<void> => {
    const condition = `${isLive} AND scan_uuid ${isInList} AND EXISTS (
      SELECT 1 FROM Scans WHERE Scans.uuid = scan_uuid AND Scans.isDeleted = 0 AND json_valid(Scans.json)
      AND (${saysMoreThanItem}))`;
    // They are read with the texts of their scan.
    for (const item of await this.select(condition, [JSON.stringify(scanUUIDs)])) {
      await this.change(item.uuid, (stored) => {
        stored.extra_data = item.extra_data;
        writeDetails(stored, readDetails(item));
      });
    }
  };

  /** The address of a picture comes from the sync. It brings nothing back that was deleted before. */
  protected override isEdited(own: JsonRecord, before?: JsonRecord): boolean {
    const { image, locallyUpdatedAt } = own;
    return super.isEdited(own, before && { ...before, image, locallyUpdatedAt });
  }

  protected override toRow(item: PaletteItem): SqlRow {
    const { image, paletteID, scan, product } = item;
    return {
      ...genInsertParams(item),
      isImage: Number(!!(image?.url || image?.localFileName)),
      paletteID,
      scan_uuid: scan?.extra_data_scan_id || null,
      product_code: productCodeIdentifierForLookup(item),
      product_uuid: product?.uuid || null,
    };
  }

  protected fromDocument(document: unknown): PaletteItem {
    return new PaletteItem(document);
  }

  protected override toItem(row: SqlRow): PaletteItem {
    const stored = toRecord(JSON.parse(String(row.json)));
    const item = new PaletteItem({ ...stored, ...genPropsFromDBRow(row), ...exactTimeOf(stored, row) });
    if (typeof row.scanExtraData === 'string') {
      const scanData = toRecord(JSON.parse(row.scanExtraData));
      const details = readDetails(item, scanData);
      item.extra_data = { ...item.extra_data, ...scanData };
      writeDetails(item, details);
    }
    return item;
  }

  private async selectTexts(column: string, condition: string, values?: SqlValue[]): Promise<string[]> {
    const found = await this.executeSql(
      `SELECT ${column} AS text FROM ${this.table} WHERE ${condition}`,
      values,
    );
    return (found?.rows ?? []).map(({ text }) => String(text));
  }

  private selectLive([condition, values]: Condition): Promise<PaletteItem[]> {
    return this.select(`${isLive} AND ${condition}`, values);
  }

  /** Answered from indexes alone: the column lies behind the JSON of each row, and with "+" no row is looked up. */
  private selectUnique(column: IdColumn): Promise<string[]> {
    const rows = `SELECT rowid FROM ${this.table} WHERE ${isInLivePalette}`;
    return this.selectTexts(`DISTINCT ${column}`, `${column} > '' AND +rowid IN (${rows})`);
  }

  private selectPaletteUUIDs([condition, values]: Condition): Promise<string[]> {
    return this.selectTexts('paletteID', `${condition} AND ${isInLivePalette}`, values);
  }

  private async softDeleteInPalette([condition, values]: Condition, paletteID: string): Promise<void> {
    const uuids = await this.selectTexts('uuid', `${isLive} AND paletteID = ? AND ${condition}`, [
      paletteID,
      ...values,
    ]);
    if (uuids.length === 0) return;
    await this.softDelete(uuids);
    this.eventEmitter.emit('palette_item_added_or_removed', paletteID);
  }
}
