/*
 * Uploads the given records of one collection in batches and returns the sums of their results.
 * Each batch waits for its turn, is read from the store, merged with the cloud's copies, sent and
 * marked as synced. Two sets gather on the way what the user may have to hear of: records the
 * service ignored, and parts whose samples found no room.
 */
import { appData } from '@/datastore/sync/appData/appData';
import { chunkify, type UploadResult } from '@/datastore/sync/appData/chunkify';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { recordsOnTheirWay } from '@/datastore/sync/upload/recordsOnTheirWay';
import { batchesOf } from '@/lib/batchesOf';
import { toList, toRecord } from '@/lib/json';
import { createTurns } from '@/lib/turns';
import type { QCBaseModel } from '../../records/QCBaseModel';
import { qcStoreOf } from '../../store/QCData';
import type { QCStore } from '../../store/QCStore';
import type { QCCollection } from '../../store/qcCollections';
import { cloudTableOf } from './cloudTableOf';
import { findCopies } from './findCopies';
import type { IgnoredRecords } from './IgnoredRecords';
import { tellOfSurplus } from './tellOfSurplus';

/** Of two uploads of a record the older could arrive last. */
const turns = new WeakMap<QCStore, Partial<Record<string, ReturnType<typeof createTurns>>>>();

function turnsOf(qcStore: QCStore, collection: string) {
  // Turns are kept per store and collection, so uploads of different collections don't wait for
  // each other. The weak map lets go of a store that nothing else holds.
  const ofStore = turns.get(qcStore) ?? {};
  turns.set(qcStore, ofStore);
  ofStore[collection] ??= createTurns();
  return ofStore[collection];
}

/** Uploads records of a collection, with what others have changed in them. */
export async function uploadRecords<Item extends QCBaseModel>(
  pass: SyncPass,
  collection: QCCollection<Item>,
  uuids: readonly string[],
  ignoredRecords: IgnoredRecords,
): Promise<UploadResult<Item>> {
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  const { name, table, pageSize } = collection;
  const surplusParts = new Set<string>();
  const ignored = new Set<unknown>();

  const send = async (records: readonly Item[]) => {
    const documents = records.map((record) => record.toAppDataJSON());
    const answer = await appData.uploadGenericDocument(documents, name);
    // Filled before the records of this answer are marked as synced, which is where the set is
    // read.
    for (const uuid of toList(toRecord(answer).ignored)) ignored.add(uuid);
    return answer;
  };
  const read = (some: readonly string[]) => qcStore.fetchUnsynced(collection, some);
  const steps = recordsOnTheirWay(pass, {
    table: cloudTableOf(collection, ({ jobStepUUID }) => surplusParts.add(jobStepUUID)),
    find: findCopies(pass, name),
    read,
    async markAsSynced(records) {
      const left = records.filter(({ uuid }) => ignored.has(uuid));
      // Has to come before marking: it compares the records with the versions last agreed on, to
      // find out whether anything is lost.
      if (left.length > 0) await ignoredRecords.add(collection, left);
      // Ignored records are marked as well, or they would go up again in the next pass.
      await qcStore.markAsSynced({ table, items: records });
    },
  });
  // Reads the records only once the turn has come, so that a batch that had to wait sends their
  // present state and not the one from when it was queued.
  const uploadSome = async (some: readonly string[]) =>
    pass.wait(chunkify(await pass.wait(read(some)), send, pageSize, steps));

  const total: UploadResult<Item> = { succeeded: 0, failed: 0, poisonItems: [] };
  try {
    // Few at a time: what others change between the question and the upload is overwritten.
    for (const some of batchesOf(uuids, pageSize)) {
      // A cancelled pass keeps the sums of the batches that are through.
      if (pass.isCancelled) break;
      const result = await turnsOf(qcStore, name)(() => uploadSome(some));
      total.succeeded += result.succeeded;
      total.failed += result.failed;
      total.poisonItems.push(...result.poisonItems);
      qcStore.noteRefused(result.poisonItems);
    }
    return total;
  } finally {
    // The phone has dropped them by now, whatever came of the upload.
    const parts = await Promise.all([...surplusParts].map(qcStore.fetchPartName));
    // Parts without a name are left out, and with none left there is no alert.
    if (parts.some(Boolean)) tellOfSurplus(...parts.filter(Boolean).sort());
  }
}
