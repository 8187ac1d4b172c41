/*
 * Compares the manifest of jobs with what the phone holds, fetches the changed ones in batches and
 * then deletes those that the manifest lacks. Each batch is downloaded before the write gate is
 * asked for, and the gate is given back whatever happens. Batches and deletions add to one list of
 * changed jobs, which the closing event carries, and a failure is thrown only after that event.
 */
import { appData } from '@/datastore/sync/appData/appData';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { qcStoreOf } from '../store/QCData';
import { forgetNamedProfiles } from './cmykToleranceProfiles';
import { deleteJobsMissingFromManifest } from './deleteMissingJobs';
import { fetchJobTrees } from './fetchJobTrees';
import { batchManifestJobs, diffManifestAgainstLocal, type ManifestJob } from './planJobs';
import { qcSyncCoordinator } from './QCSyncCoordinator';
import { isRouteMissingError, labelFailure } from './routeMissing';

/** Everything is there before the first job is written, so that nobody waits for the network to begin a run. */
async function syncJobBatch(pass: SyncPass, batch: readonly ManifestJob[], changed: string[]): Promise<void> {
  const { baseStore } = pass.stores;
  const qcStore = qcStoreOf(baseStore.db);
  const uuids = batch.map(({ uuid }) => uuid);
  const trees = new Map((await fetchJobTrees(pass, uuids)).map((tree) => [tree.job.uuid, tree]));
  // Stands outside the try, since a gate that was refused must not be ended.
  if (!(await qcSyncCoordinator.beginDownsyncWhenReady())) {
    throw new Error('[SYNC.QC] run creation held the QC write gate too long; batch will retry next pass');
  }
  try {
    for (const { uuid, maxUpdatedAt: manifestMaxUpdatedAt } of batch) {
      const tree = trees.get(uuid);
      // A job that the answer lacks is left as it is: no manifest time is stored for it, and it
      // isn't reported as changed.
      if (!tree) continue;
      await pass.wait(qcStore.replaceJobSubtree({ ...tree, manifestMaxUpdatedAt }));
      // The list belongs to the caller, so what was written before a failure still counts. If the
      // second of three jobs throws, the first is in the list, the third isn't written, and one
      // failure stands for the batch.
      changed.push(uuid);
      forgetNamedProfiles(qcStore);
      baseStore.eventEmitter.emit('qc_job_downsynced', uuid);
    }
  } finally {
    qcSyncCoordinator.endDownsync();
  }
}

/**
 * Brings each changed job with all that lies below it, and removes those that are gone. What fails is tried again by the
 * next pass.
 */
export async function downloadQcWholeJobSync(pass: SyncPass): Promise<void> {
  const { baseStore } = pass.stores;
  const qcStore = qcStoreOf(baseStore.db);
  const { jobs } = await pass.wait(appData.fetchQcSyncManifest());
  const syncStates = await pass.wait(qcStore.fetchQcJobSyncStates());
  const localJobUUIDs = (await pass.wait(qcStore.fetchJobSyncPlanRows())).map(({ uuid }) => uuid);

  const changed: string[] = [];
  const failures: string[] = [];
  const attempt = async (label: string, work: () => Promise<unknown>) => {
    try {
      await work();
    } catch (error) {
      // A missing route has to reach the caller, which runs this download inside byWholeJobRoutes.
      // As a mere entry in the failures it would go unnoticed there.
      if (!pass.isCurrent() || isRouteMissingError(error)) throw error;
      failures.push(labelFailure(label, error));
    }
  };
  for (const batch of batchManifestJobs(diffManifestAgainstLocal(jobs, syncStates, localJobUUIDs))) {
    if (pass.isCancelled) break;
    await attempt(`batch of ${batch.length} jobs`, () => syncJobBatch(pass, batch, changed));
  }
  await attempt('deletions', async () => {
    // Taken from the whole manifest and not from what was fetched, so that a job whose batch
    // failed doesn't pass for a deleted one.
    const listed = new Set(jobs.map(({ uuid }) => uuid));
    changed.push(...(await deleteJobsMissingFromManifest(pass, localJobUUIDs, listed)));
  });
  baseStore.eventEmitter.emit('qc_downsync_complete', changed);
  if (failures.length > 0) throw new Error(`QC whole-job sync failures: ${failures.join(', ')}`);
}
