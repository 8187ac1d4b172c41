import { appData } from '@/datastore/sync/appData/appData';
import { returnLost } from '@/datastore/sync/returnLost';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { batchesOf } from '@/lib/batchesOf';
import type { QCJob } from '../../records/QCJob';
import { qcStoreOf } from '../../store/QCData';
import { qcCollections } from '../../store/qcCollections';
import { diffManifestAgainstLocal, type ManifestJob } from './planJobs';
import { fetchAllPages } from './searchPages';
import { writeWhenFree } from './writeWhenFree';

/** A job of which something is to come down. */
export interface ChangedJob {
  listed: ManifestJob;
  job: QCJob;
  /** It was to come before its turn. */
  hasFailed?: boolean;
}

/** What a pass has to do with the jobs of the cloud. */
export interface JobPlan {
  /** All that the cloud has. */
  listedUUIDs: ReadonlySet<string>;
  localUUIDs: readonly string[];
  /** By the ids of the jobs. Those that have come down are taken out. */
  changed: Map<string, ChangedJob>;
  /** Deleted jobs that still take room on the phone. */
  filledDeletedUUIDs: readonly string[];
}

const jobsAtOnce = qcCollections.jobs.pageSize;

/** Finds out which jobs have changed, and shows at once those that are new to the phone. */
export async function listJobs(pass: SyncPass): Promise<JobPlan> {
  const { baseStore } = pass.stores;
  const qcStore = qcStoreOf(baseStore.db);
  const { jobs: manifest, pauses } = await pass.wait(appData.fetchQcSyncManifest());
  if (await returnLost(pass, pauses)) pass.needsFollowUp = true;
  const syncStates = await pass.wait(qcStore.fetchQcJobSyncStates());
  const localJobs = await pass.wait(qcStore.fetchJobSyncPlanRows());
  const localUUIDs = localJobs.map(({ uuid }) => uuid);
  const stale = new Map(
    diffManifestAgainstLocal(manifest, syncStates, localUUIDs).map((listed) => [listed.uuid, listed]),
  );
  // First the cloud has to hear of it: else all of the job would come once more.
  for (const { uuid, isDeleted, isSynced } of localJobs) if (isDeleted && !isSynced) stale.delete(uuid);

  const uuids = [...stale.keys()];
  const jobs: QCJob[] = [];
  for (const batch of batchesOf(uuids, jobsAtOnce)) {
    jobs.push(...(await fetchAllPages(pass, qcCollections.jobs, { uuid: { $in: batch } })));
  }
  const known = new Set(localUUIDs);
  const newJobs = jobs.filter(({ uuid }) => !known.has(uuid));
  if (newJobs.length > 0) await writeWhenFree(pass, () => qcStore.listJobs(newJobs));
  for (const { uuid } of newJobs) baseStore.eventEmitter.emit('qc_job_downsynced', uuid);

  const changed = new Map<string, ChangedJob>();
  for (const job of jobs) {
    const listed = stale.get(job.uuid);
    if (!listed) continue;
    // Nobody looks into it, so that nothing below it has to come.
    if (job.isDeleted) {
      await writeWhenFree(pass, () => qcStore.completeJob(job, { runs: [], gone: [] }, listed.maxUpdatedAt));
      stale.delete(job.uuid);
      baseStore.eventEmitter.emit('qc_job_downsynced', job.uuid);
    } else changed.set(job.uuid, { listed, job });
  }
  const listedUUIDs = new Set(manifest.map(({ uuid }) => uuid));
  const filled = await pass.wait(qcStore.fetchFilledDeletedJobs());
  const filledDeletedUUIDs = filled.filter((uuid) => listedUUIDs.has(uuid) && !stale.has(uuid));
  return { listedUUIDs, localUUIDs, changed, filledDeletedUUIDs };
}
