import { SyncManager } from '@/datastore/sync/SyncManager';
import type { QCJob } from '../records/QCJob';
import { qcCollections } from '../store/qcCollections';
import { searchPage } from './download/searchPages';
import { byWholeJobRoutes } from './routeMissing';
import { withColleagues } from './withColleagues';

/** Has a pass of the sync bring the runs that colleagues begin, finish or discard. Gives the function that ends it. */
export function followJob(job: QCJob): () => void {
  let known: string | undefined;
  return withColleagues(job, async (pass) => {
    const latest = { query: { jobUUID: job.uuid }, sort: ['updatedAt:-1'], limit: 1 };
    const found = await byWholeJobRoutes(pass, () => searchPage(pass, qcCollections.jobRuns, latest));
    if (!found) return;
    // A run that is shared later keeps its time.
    const state = `${found.count} ${found.docs[0]?.updatedAt}`;
    if (known !== undefined && state !== known) SyncManager.Instance.scheduleSync({ isNotice: true });
    known = state;
  });
}
