import type { JsonRecord } from '@/lib/json';
import type { SqlConnection, SqlRow } from '@/platform/database/types';
import type { Versions } from './mergeFields';

export interface SharedRecord {
  uuid: string;
  /** The cloud's own time of the version that was downloaded. */
  updatedAt?: string;
}

/** A table of records that the cloud keeps too, and several phones change. */
export interface CloudTable<Item extends SharedRecord> {
  name: string;
  fromRow(row: SqlRow): Item;
  toRow(item: Item): SqlRow;
  fromDocument(document: JsonRecord): Item;
  toDocument(item: Item): JsonRecord;
  merge(versions: Versions): JsonRecord;
  /** Stores merged rows. What only this phone knows of them stays. */
  write(connection: SqlConnection, rows: readonly SqlRow[]): Promise<unknown>;
}
