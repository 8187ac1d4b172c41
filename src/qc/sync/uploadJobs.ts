/*
 * Uploads the unsynced records of four collections in two stages, the steps before the jobs and
 * runs they belong to. Within a stage two collections go up side by side, each in slices that are
 * read, merged with the cloud's copies, sent and then marked as synced. Errors are gathered and
 * thrown after both stages.
 */
import { appData } from '@/datastore/sync/appData/appData';
import { chunkify } from '@/datastore/sync/appData/chunkify';
import { mergeCopies } from '@/datastore/sync/merge/mergeCopies';
import { noteAgreed } from '@/datastore/sync/merge/noteAgreed';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { noteResult } from '@/datastore/sync/upload/uploadRows';
import type { QCBaseModel } from '../records/QCBaseModel';
import { qcStoreOf } from '../store/QCData';
import { type QCCollection, qcCollections } from '../store/qcCollections';
import { cloudTableOf } from './cloudTableOf';
import { findCopies } from './findCopies';
import { tellOfSurplus } from './tellOfSurplus';

/** Records with scans have 200 KB each. */
const recordsAtOnce = 50;

/** Rows that the service refuses go up again in every pass: the rights to a job may come later. */
async function upload<Item extends QCBaseModel>(
  pass: SyncPass,
  collection: QCCollection<Item>,
): Promise<void> {
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  const { name, table } = collection;
  // A set, since several samples may name the same part, which is to be told of once.
  const surplusParts = new Set<string>();
  const cloudTable = cloudTableOf(collection, ({ jobStepUUID }) => surplusParts.add(jobStepUUID));
  // The list is taken once; what changes in other rows afterwards waits for the next call.
  const uuids = await pass.wait(qcStore.fetchUnsyncedUUIDs(table));
  const total = { succeeded: 0, failed: 0 };
  // With 120 rows the slices start at 0, 50 and 100, and the last holds 20. Cancelling is noticed
  // between slices.
  for (let start = 0; start < uuids.length && !pass.isCancelled; start += recordsAtOnce) {
    const read = (some: readonly string[]) => qcStore.fetchUnsynced(collection, some);
    const unsynced = await pass.wait(read(uuids.slice(start, start + recordsAtOnce)));
    const records = await mergeCopies(pass, cloudTable, unsynced, findCopies(pass, name), read);
    const result = await pass.wait(
      chunkify(
        records,
        (chunk) =>
          appData.uploadGenericDocument(
            chunk.map((record) => record.toAppDataJSON()),
            name,
          ),
        recordsAtOnce,
        async (items) => {
          await pass.wait(qcStore.markAsSynced({ table, items }));
          await pass.wait(noteAgreed(pass, cloudTable, items));
        },
      ),
    );
    total.succeeded += result.succeeded;
    total.failed += result.failed;
  }
  for (const part of surplusParts) tellOfSurplus(await pass.wait(qcStore.fetchJobStep(part)));
  // Passes on the counts but no poison items, so no row is singled out as one to hold back.
  noteResult(pass, { ...total, poisonItems: [] });
}

const { jobs, jobRuns, jobSteps, jobRunSteps } = qcCollections;

/** What a job or a run consists of goes up before it, so that nobody gets it half. */
export async function uploadJobs(pass: SyncPass): Promise<void> {
  const failures: unknown[] = [];
  // Functions and not promises, so that the second stage starts only when the loop reaches it.
  for (const uploads of [
    () => [upload(pass, jobSteps), upload(pass, jobRunSteps)],
    () => [upload(pass, jobs), upload(pass, jobRuns)],
  ]) {
    // Waits for both uploads even if one fails. A rejection here doesn't stop the next stage
    // either.
    const results = await Promise.allSettled(uploads());
    failures.push(...results.flatMap((result) => (result.status === 'rejected' ? [result.reason] : [])));
  }
  // Results keep the order of the uploads, so of several errors the one of the earliest listed
  // upload is thrown, not the one that happened first.
  if (failures.length > 0) throw failures[0];
}
