import { appData } from '@/datastore/sync/appData/appData';
import { chunkify } from '@/datastore/sync/appData/chunkify';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { noteResult } from '@/datastore/sync/upload/uploadRows';
import { qcStoreOf } from '../store/QCData';
import { type QCCollection, qcCollections } from '../store/qcCollections';

/** Records with scans have 200 KB each. */
const recordsAtOnce = 50;

/** Rows that the service refuses go up again in every pass: the rights to a job may come later. */
async function upload(pass: SyncPass, collection: QCCollection): Promise<void> {
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  const { name, table } = collection;
  const uuids = await pass.wait(qcStore.fetchUnsyncedUUIDs(table));
  const total = { succeeded: 0, failed: 0 };
  for (let start = 0; start < uuids.length && !pass.isCancelled; start += recordsAtOnce) {
    const records = await pass.wait(
      qcStore.fetchUnsynced(collection, uuids.slice(start, start + recordsAtOnce)),
    );
    const result = await pass.wait(
      chunkify(
        records,
        (chunk) =>
          appData.uploadGenericDocument(
            chunk.map((record) => record.toAppDataJSON()),
            name,
          ),
        recordsAtOnce,
        (items) => pass.wait(qcStore.markAsSynced({ table, items })),
      ),
    );
    total.succeeded += result.succeeded;
    total.failed += result.failed;
  }
  noteResult(pass, { ...total, poisonItems: [] });
}

const { jobs, jobRuns, ...others } = qcCollections;

/** What a job or a run consists of goes up before it, so that nobody gets it half. */
export async function uploadJobs(pass: SyncPass): Promise<void> {
  const failures: unknown[] = [];
  for (const collections of [Object.values(others), [jobs, jobRuns]]) {
    const results = await Promise.allSettled(collections.map((collection) => upload(pass, collection)));
    failures.push(...results.flatMap((result) => (result.status === 'rejected' ? [result.reason] : [])));
  }
  if (failures.length > 0) throw failures[0];
}
