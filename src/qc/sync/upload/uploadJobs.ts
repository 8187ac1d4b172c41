/*
 * Sends what is unsynced in quality control: contents first, then jobs, then the runs that can be
 * sent. All uploads share one collector of ignored records, so the user is told once at the end,
 * even when an upload fails.
 */
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { oneByOne } from '@/datastore/sync/upload/oneByOne';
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
    uuids: readonly string[],
  ) => {
    // Each collection reports its own result to the pass, so a later failure doesn't take away
    // what earlier ones have noted.
    noteResult(pass, await uploadRecords(pass, collection, uuids, ignored));
  };

  const { jobs, jobRuns } = qcCollections;
  // Before their contents: a job that is made from now on waits for the next pass, as its parts do.
  const jobUUIDs = await list(jobs);

  await oneByOne([
    ...contentCollections.map((collection) => async () => upload(collection, await list(collection))),
    () => upload(jobs, jobUUIDs),
    async () => upload(jobRuns, await pass.wait(qcStore.fetchSendableRuns())),
  ]).finally(() => ignored.tell());
  // Asked last, so that refused records fail the pass without keeping the others from going up.
  if (await pass.wait(qcStore.hasRefused())) throw new Error('The service refuses records');
}
