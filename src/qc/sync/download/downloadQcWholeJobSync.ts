import { findLost } from '@/datastore/sync/returnLost';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { batchesOf } from '@/lib/batchesOf';
import { areJobsRead } from '../../store/jobReaders';
import { qcStoreOf } from '../../store/QCData';
import { contentCollections, qcCollections } from '../../store/qcCollections';
import { openedJob } from '../openedJob';
import { isRouteMissingError, labelFailure } from '../routeMissing';
import { forgetNamedProfiles } from './cmykToleranceProfiles';
import { deleteJobsMissingFromManifest } from './deleteMissingJobs';
import { downloadChanged } from './downloadChanged';
import { downloadMissing } from './downloadMissing';
import type { ChangedJob, JobPlan } from './listJobs';
import { batchManifestJobs, type ManifestJob } from './planJobs';
import { fetchAllPages, mostIds, searchPage } from './searchPages';
import { writeWhenFree } from './writeWhenFree';

/** The cloud has less of the job than came down from it. */
async function hasLostRecords(pass: SyncPass, { uuid, counts }: ManifestJob): Promise<boolean> {
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  for (const collection of contentCollections) {
    const stored = await pass.wait(qcStore.fetchStoredBelow(collection, uuid));
    const uuids = stored.flatMap((record) => (record.hasComeDown ? record.uuid : []));
    if (uuids.length <= (counts[collection.name] ?? Infinity)) continue;
    // Others may have come since the cloud has counted.
    for (const asked of batchesOf(uuids, mostIds)) {
      const query = { jobUUID: uuid, _id: { $in: asked } };
      const { count } = await searchPage(pass, collection, { query, limit: 1 });
      if (count < asked.length) return true;
    }
  }
  return false;
}

/** Brings what lies below some jobs. Several at once must be new to the phone. */
async function downloadJobs(
  pass: SyncPass,
  jobs: readonly ChangedJob[],
  pause: () => Promise<void>,
): Promise<void> {
  const { baseStore } = pass.stores;
  const qcStore = qcStoreOf(baseStore.db);
  const onTheirWay = await pass.wait(qcStore.fetchJobsOnTheirWay());
  for (const { listed } of jobs) {
    if (onTheirWay.has(listed.uuid) || !(await hasLostRecords(pass, listed))) continue;
    await findLost(pass);
    await pass.wait(qcStore.forgetDownloaded(listed.uuid));
  }
  const uuids = jobs.map(({ job }) => job.uuid);
  // What goes up from now on, as a finished run does at once, isn't missing below.
  const known = await pass.wait(qcStore.fetchSyncedRuns(uuids));
  // Samples go up before their run, so those of a run that is listed by now are there.
  const runs = await fetchAllPages(pass, qcCollections.jobRuns, { jobUUID: { $in: uuids } });
  const listedRuns = new Set(runs.map(({ uuid }) => uuid));
  const gone = known.filter((uuid) => !listedRuns.has(uuid));
  // The phone may have slept since the jobs were listed, and the cloud may have lost runs meanwhile.
  await findLost(pass);
  const runsOf = (jobUUID: string) => runs.filter((run) => run.jobUUID === jobUUID);
  for (const collection of contentCollections) await downloadChanged(pass, { collection, pause }, uuids);
  for (const { listed } of jobs) {
    const runUUIDs = runsOf(listed.uuid).map(({ uuid }) => uuid);
    for (const collection of contentCollections) {
      await downloadMissing(pass, { collection, pause }, listed, runUUIDs);
    }
  }
  for (const { job, listed } of jobs) {
    const ofJob = { runs: runsOf(job.uuid), gone };
    await writeWhenFree(pass, () => qcStore.completeJob(job, ofJob, listed.maxUpdatedAt));
    forgetNamedProfiles(qcStore);
    baseStore.eventEmitter.emit('qc_job_downsynced', job.uuid);
  }
}

/** Brings the job whose page waits for it, if it is still on its way. */
export async function downloadOpenedJob(pass: SyncPass, { changed }: JobPlan): Promise<void> {
  const job = changed.get(openedJob() ?? '');
  if (!job || job.hasFailed) return;
  changed.delete(job.job.uuid);
  try {
    await downloadJobs(pass, [job], async () => {});
  } catch (error) {
    // It gets its turn among the others, which tells of the failure.
    changed.set(job.job.uuid, { ...job, hasFailed: true });
    if (!pass.isCurrent()) throw error;
  }
}

/** Those of one job can take hundreds of megabytes. What is left when a pass ends has its turn in the next. */
async function emptyDeletedJobs(pass: SyncPass, plan: JobPlan): Promise<void> {
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  for (const uuid of plan.filledDeletedUUIDs) {
    let hasMore = true;
    while (hasMore && !pass.isCancelled && !areJobsRead()) {
      hasMore = await pass.wait(qcStore.emptyDeletedJob(uuid));
      await downloadOpenedJob(pass, plan);
    }
  }
}

/**
 * Brings each changed job with all that lies below it, and removes those that are gone. What fails is tried again by the
 * next pass.
 */
export async function downloadQcWholeJobSync(pass: SyncPass, plan: JobPlan): Promise<void> {
  const { baseStore } = pass.stores;
  const { changed, localUUIDs, listedUUIDs } = plan;
  const done: string[] = [];
  const failures: string[] = [];
  const attempt = async (label: string, work: () => Promise<unknown>) => {
    try {
      await work();
    } catch (error) {
      if (!pass.isCurrent() || isRouteMissingError(error)) throw error;
      failures.push(labelFailure(label, error));
    }
  };
  const begun = await pass.wait(qcStoreOf(baseStore.db).fetchBegunJobs());
  const listed = [...changed.values()].map((job) => job.listed);
  const total = changed.size;
  for (const batch of batchManifestJobs(listed, begun)) {
    if (pass.isCancelled) break;
    pass.report({ kind: 'jobs', done: total - changed.size, total });
    await downloadOpenedJob(pass, plan);
    const jobs = batch.flatMap(({ uuid }) => changed.get(uuid) ?? []);
    if (jobs.length === 0) continue;
    for (const { uuid } of batch) changed.delete(uuid);
    await attempt(`batch of ${jobs.length} jobs`, async () => {
      await downloadJobs(pass, jobs, () => downloadOpenedJob(pass, plan));
      done.push(...jobs.map(({ job }) => job.uuid));
    });
  }
  await attempt('deletions', async () => {
    done.push(...(await deleteJobsMissingFromManifest(pass, localUUIDs, listedUUIDs)));
    await emptyDeletedJobs(pass, plan);
  });
  baseStore.eventEmitter.emit('qc_downsync_complete', done);
  if (failures.length > 0) throw new Error(`QC whole-job sync failures: ${failures.join(', ')}`);
}
