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
  const list = ({ table }: Pick<QCCollection, 'table'>) => pass.wait(qcStore.fetchUnsyncedUUIDs(table));
  const upload = async <Item extends QCBaseModel>(
    collection: QCCollection<Item>,
    uuids: readonly string[] | Promise<readonly string[]> = list(collection),
  ) => {
    noteResult(pass, await uploadRecords(pass, collection, await uuids, ignored));
  };

  const { jobs, jobRuns } = qcCollections;
  // Before their contents: a job that is made from now on waits for the next pass, as its parts do.
  const jobUUIDs = await list(jobs);

  const failures: unknown[] = [];
  for (const uploads of [
    () => contentCollections.map((collection) => upload(collection)),
    () => [upload(jobs, jobUUIDs), upload(jobRuns, pass.wait(qcStore.fetchSendableRuns()))],
  ]) {
    const results = await Promise.allSettled(uploads());
    failures.push(...results.flatMap((result) => (result.status === 'rejected' ? [result.reason] : [])));
  }
  ignored.tell();
  if (failures.length > 0) throw failures[0];
}
