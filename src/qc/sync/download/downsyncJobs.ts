import type { SyncPass } from '@/datastore/sync/SyncPass';
import { qcStoreOf } from '../../store/QCData';
import { jobListKey } from '../../store/qcCollections';
import { qcSyncCoordinator } from '../QCSyncCoordinator';
import { byWholeJobRoutes, usesWholeJobRoutes } from '../routeMissing';
import { forgetNamedProfiles } from './cmykToleranceProfiles';
import { downloadQcCollections } from './downloadQcCollections';
import { downloadOpenedJob, downloadQcWholeJobSync } from './downloadQcWholeJobSync';
import { type JobPlan, listJobs } from './listJobs';

async function noteListed(pass: SyncPass): Promise<void> {
  if (await pass.wait(jobListKey.hasSyncedBefore())) return;
  await pass.wait(jobListKey.setSyncDate(new Date()));
  pass.stores.baseStore.eventEmitter.emit('qc_jobs_listed');
}

const plans = new WeakMap<SyncPass, JobPlan>();

/** Brings the list of jobs. What lies below them follows later, but first that of a job whose page waits for it. */
export async function downsyncJobList(pass: SyncPass): Promise<void> {
  const plan = await byWholeJobRoutes(pass, () => listJobs(pass));
  if (!plan) return;
  plans.set(pass, plan);
  pass.urgentWork = () => downloadOpenedJob(pass, plan);
  await noteListed(pass);
}

/** Brings what changed in the jobs that the account owns or shares. */
export async function downsyncJobs(pass: SyncPass): Promise<void> {
  const plan = plans.get(pass);
  const hasWholeJobs =
    plan &&
    (await byWholeJobRoutes(pass, async () => {
      await downloadQcWholeJobSync(pass, plan);
      return true;
    }));
  // Without a plan the list has failed, which the pass knows already.
  if (hasWholeJobs || (await pass.wait(usesWholeJobRoutes()))) return;
  if (!qcSyncCoordinator.tryBeginDownsync()) {
    pass.needsFollowUp = true;
    return;
  }
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  forgetNamedProfiles(qcStore);
  await downloadQcCollections(pass, () => qcSyncCoordinator.endDownsync());
  await pass.wait(qcStore.noteAllArrived());
  await noteListed(pass);
  pass.stores.baseStore.eventEmitter.emit('qc_downsync_complete', []);
}
