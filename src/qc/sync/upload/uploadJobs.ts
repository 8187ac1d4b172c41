import type { SyncPass } from '@/datastore/sync/SyncPass';
import { noteResult } from '@/datastore/sync/upload/uploadRows';
import type { QCBaseModel } from '../../records/QCBaseModel';
import { qcStoreOf } from '../../store/QCData';
import { contentCollections, type QCCollection, qcCollections } from '../../store/qcCollections';
import { IgnoredRecords } from './IgnoredRecords';
import { uploadRecords } from './uploadRecords';

export async function uploadJobs(pass: SyncPass): Promise<void> {
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  const ignored = new IgnoredRecords(qcStore);
  /** Rows that the service refuses go up again in every pass: the rights to a job may come later. */
  const upload = async <Item extends QCBaseModel>(collection: QCCollection<Item>) => {
    const uuids = await pass.wait(qcStore.fetchUnsyncedUUIDs(collection.table));
    const counts = await uploadRecords(pass, collection, uuids, ignored);
    noteResult(pass, { ...counts, poisonItems: [] });
  };

  const failures: unknown[] = [];
  for (const uploads of [
    () => contentCollections.map(upload),
    () => [upload(qcCollections.jobs), upload(qcCollections.jobRuns)],
  ]) {
    const results = await Promise.allSettled(uploads());
    failures.push(...results.flatMap((result) => (result.status === 'rejected' ? [result.reason] : [])));
  }
  ignored.tell();
  if (failures.length > 0) throw failures[0];
}
