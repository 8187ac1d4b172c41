import { CurrentUser } from '@/account/CurrentUser';
import { dataStoreEventEmitter } from '@/datastore/events';
import { appData } from '@/datastore/sync/appData/appData';
import { SyncPass } from '@/datastore/sync/SyncPass';
import { appState } from '@/platform/appState';
import { normalEmail } from '../AccountWork';
import type { QCJob } from '../records/QCJob';
import { qcStoreOf } from '../store/QCData';
import { qcCollections } from '../store/qcCollections';
import { qcSyncEnabled } from './qcSyncEnabled';
import { findCopies } from './upload/findCopies';
import { IgnoredRecords } from './upload/IgnoredRecords';
import { uploadRecords } from './upload/uploadRecords';

const pauseMs = 2000;

async function isMeasuredByOthers(pass: SyncPass, { uuid, isOwnedByCurrentUser }: QCJob): Promise<boolean> {
  if (!isOwnedByCurrentUser) return true;
  const shares = await pass.wait(appData.sharesForUUID({ collection: 'jobs', uuid }));
  return shares.some(({ member }) => normalEmail(member.email) !== normalEmail(CurrentUser.email));
}

/**
 * Exchanges the scans of a run with colleagues within seconds, without a pass of the sync. Gives the function that ends
 * it.
 */
export function followRun(job: QCJob, jobRunUUID: string): () => void {
  const pass = new SyncPass(true);
  const { db, eventEmitter } = pass.stores.baseStore;
  const qcStore = qcStoreOf(db);
  const { jobRunSteps } = qcCollections;
  let hasColleagues: boolean | undefined;
  /** By the cloud's own time, up to where samples have come down. */
  let since: string | undefined;
  /** By sample, the time of the change that didn't get through. It is left to the passes of the sync. */
  const failed = new Map<string, number>();

  async function exchangeSamples(): Promise<void> {
    hasColleagues ??= await isMeasuredByOthers(pass, job);
    since ??= await pass.wait(qcStore.fetchRunVersion(jobRunUUID));
    if (!hasColleagues || !since) return;
    await sendSamples();
    const changed = await findCopies(pass, jobRunSteps.name)({ jobRunUUID, updatedAt: { $gt: since } });
    if (changed.length === 0) return;
    await pass.wait(
      qcStore.bulkInsertOrReplace(
        jobRunSteps,
        changed.map((copy) => jobRunSteps.fromAppDataJSON(copy)),
      ),
    );
    eventEmitter.emit('qc_job_downsynced', job.uuid);
    // Those that lie below an own change were not stored, and would come again each time.
    since = changed
      .map(({ updatedAt = '' }) => updatedAt)
      .sort()
      .at(-1);
  }

  async function sendSamples(): Promise<void> {
    const waiting = await pass.wait(qcStore.fetchChangedOfRun(jobRunUUID));
    const fresh = waiting.filter(({ uuid, locallyUpdatedAt }) => failed.get(uuid) !== locallyUpdatedAt);
    const uuids = fresh.map(({ uuid }) => uuid);
    // Until an answer says otherwise.
    for (const { uuid, locallyUpdatedAt } of fresh) failed.set(uuid, locallyUpdatedAt);
    const ignored = new IgnoredRecords(qcStore);
    const result = await uploadRecords(pass, jobRunSteps, uuids, ignored);
    ignored.tell();
    if (result.failed === 0) for (const uuid of uuids) failed.delete(uuid);
  }

  let timer: ReturnType<typeof setTimeout> | undefined;
  async function repeat(): Promise<void> {
    // Without a network the next turn may have more luck.
    if (qcSyncEnabled() && appState.current() === 'active') await exchangeSamples().catch(() => {});
    if (!pass.isCancelled && pass.isCurrent() && hasColleagues !== false) timer = setTimeout(repeat, pauseMs);
  }
  const endListening = dataStoreEventEmitter.on('qc_job_downsynced', () => {
    since = undefined;
  });
  void repeat();
  return () => {
    pass.isCancelled = true;
    clearTimeout(timer);
    endListening();
  };
}
