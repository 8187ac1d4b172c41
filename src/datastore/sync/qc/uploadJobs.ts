import { QCTable } from '../../qcTables/QCTable';
import { appData } from '../appData/appData';
import { chunkify } from '../appData/chunkify';
import type { SyncPass } from '../SyncPass';
import { noteResult } from '../upload/uploadRows';
import { qcSyncEnabled } from './qcSyncEnabled';

type Table = (typeof QCTable)[keyof typeof QCTable];

/** Records with scans have 200 KB each. */
const partSize = 50;

/** Rows that the service refuses go up again in every pass: the rights to a job may come later. */
async function uploadTable(pass: SyncPass, table: Table, collection: string): Promise<void> {
  const { qcStore } = pass.stores;
  const uuids = await pass.wait(qcStore.fetchUnsyncedUUIDs(table));
  const total = { succeeded: 0, failed: 0 };
  for (let start = 0; start < uuids.length && !pass.isCancelled; start += partSize) {
    const records = await pass.wait(qcStore.fetchUnsynced(table, uuids.slice(start, start + partSize)));
    const result = await pass.wait(
      chunkify(
        records,
        (chunk) =>
          appData.uploadGenericDocument(
            chunk.map((record) => record.toAppDataJSON()),
            collection,
          ),
        partSize,
        (items) => pass.wait(qcStore.markAsSynced({ table, items })),
      ),
    );
    total.succeeded += result.succeeded;
    total.failed += result.failed;
  }
  noteResult(pass, { ...total, poisonItems: [] });
}

/** What a job consists of goes up before the job, so that nobody gets it half. */
export async function uploadJobs(pass: SyncPass): Promise<void> {
  if (!qcSyncEnabled()) return;
  const both = async (uploads: readonly Promise<void>[]) => {
    const results = await Promise.allSettled(uploads);
    const failed = results.find((result) => result.status === 'rejected');
    return failed?.reason;
  };
  const below = await both([
    uploadTable(pass, QCTable.jobSteps, 'job-steps'),
    uploadTable(pass, QCTable.jobRunSteps, 'job-run-steps'),
  ]);
  const jobs = await both([
    uploadTable(pass, QCTable.jobs, 'jobs'),
    uploadTable(pass, QCTable.jobRuns, 'job-runs'),
  ]);
  const failure = below ?? jobs;
  if (failure) throw failure;
}
