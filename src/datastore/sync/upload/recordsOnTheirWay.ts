import { noteTaken, writeSent } from '../../agreed/agreedRows';
import type { UploadSteps } from '../appData/chunkify';
import type { CloudTable, SharedRecord } from '../merge/CloudTable';
import { type FindCopies, fetchCopies } from '../merge/fetchCopies';
import { mergeCopies } from '../merge/mergeCopies';
import type { SyncPass } from '../SyncPass';
import { askInTime } from './askInTime';

interface Source<Item extends SharedRecord> {
  table: CloudTable<Item>;
  /** Asks the cloud. */
  find: FindCopies;
  /** Those of the records that wait to go up, as they are now. */
  read(uuids: readonly string[]): Promise<Item[]>;
  /** Leaves out what was changed since. */
  markAsSynced(items: readonly Item[]): Promise<unknown>;
}

const idsOf = (items: readonly SharedRecord[]) => items.map(({ uuid }) => uuid);

/**
 * What belongs to the upload of records of every kind. Nobody knows whether a request has arrived before its answer is
 * there. So each upload first asks what the cloud has, and then remembers what it sends before it does so.
 */
export function recordsOnTheirWay<Item extends SharedRecord>(
  pass: SyncPass,
  { table, find, read, markAsSynced }: Source<Item>,
): Required<UploadSteps<Item>> {
  const db = pass.stores.baseStore.dbToWrite;

  /** Gives them with what others have changed in them, and without those that had arrived already. */
  async function merge(items: readonly Item[]): Promise<readonly Item[]> {
    const { copies } = await fetchCopies(pass, find, items);
    if (copies.length === 0) return items;
    await pass.step(() => db.transaction((each) => mergeCopies(each, table, copies)));
    return pass.wait(read(idsOf(items)));
  }

  return {
    ask: (request) => pass.step(request),
    async prepare(items) {
      let waiting = items;
      await askInTime(async () => {
        waiting = await merge(waiting);
      });
      await pass.wait(writeSent(db, table.name, waiting.map(table.toRow)));
      return waiting;
    },
    async noteTaken(items) {
      await pass.wait(markAsSynced(items));
      await pass.wait(noteTaken(db, table.name, idsOf(items)));
    },
  };
}
