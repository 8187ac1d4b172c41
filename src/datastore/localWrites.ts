import type { Database } from '@/platform/database/types';
import type { TableName } from './stores/TABLE';

/** "any" stands for a statement that finds its rows itself. */
export type WrittenRows = readonly string[] | 'any';

const everyUuid = { add: () => new Set<string>(), has: () => true };

/**
 * The rows of a database that were written since the sync last read what it has to upload. Their times don't tell:
 * they are whole seconds, and a change can fall into the second in which the sync read the row.
 */
class LocalWrites {
  private readonly uuids = new Map<TableName, Pick<Set<string>, 'add' | 'has'>>();

  /** To be called right before the unsynced rows of the table are read. */
  restart(table: TableName): void {
    this.uuids.set(table, new Set());
  }

  /** To be called right before the statement that writes, so that both keep their order. */
  add(table: TableName, uuids: WrittenRows): void {
    if (uuids === 'any') this.uuids.set(table, everyUuid);
    else for (const uuid of uuids) this.uuids.get(table)?.add(uuid);
  }

  has(table: TableName, uuid: string): boolean {
    return this.uuids.get(table)?.has(uuid) ?? false;
  }
}

const writesOf = new WeakMap<Database, LocalWrites>();

/** One for all stores of a database. */
export function localWrites(db: Database): LocalWrites {
  const writes = writesOf.get(db) ?? new LocalWrites();
  writesOf.set(db, writes);
  return writes;
}
