import { dataStoreEventEmitter } from '@/datastore/events';
import { SyncPass } from '@/datastore/sync/SyncPass';
import type { JsonRecord } from '@/lib/json';
import { requestFailed } from '@/platform/fetch/requestError';
import type { QCBaseModel } from '../records/QCBaseModel';
import type { QCJob } from '../records/QCJob';
import { QCData, qcStoreOf } from '../store/QCData';
import { type QCCollection, qcCollections } from '../store/qcCollections';
import { qcSyncEnabled } from './qcSyncEnabled';
import { findCopies } from './upload/findCopies';
import { IgnoredRecords } from './upload/IgnoredRecords';
import { uploadRecords } from './upload/uploadRecords';
import { withColleagues } from './withColleagues';

const { jobRuns, jobRunSteps } = qcCollections;

/** By record, the time of the change that didn't get through. It is left to the passes of the sync. */
type Failures = Map<string, number>;

/** The run goes up only when its scans are there: else it would look to others as if it lacked one. */
async function sendChanges(
  pass: SyncPass,
  jobRunUUID: string,
  { scansOnly, failures = new Map() }: { scansOnly?: boolean; failures?: Failures } = {},
) {
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  const ignored = new IgnoredRecords(qcStore);

  async function send<Item extends QCBaseModel>(
    collection: QCCollection<Item>,
    waiting: readonly { uuid: string; locallyUpdatedAt: number }[],
  ): Promise<void> {
    const fresh = waiting.filter(({ uuid, locallyUpdatedAt }) => failures.get(uuid) !== locallyUpdatedAt);
    const uuids = fresh.map(({ uuid }) => uuid);
    // Until an answer says otherwise.
    for (const { uuid, locallyUpdatedAt } of fresh) failures.set(uuid, locallyUpdatedAt);
    const result = await uploadRecords(pass, collection, uuids, ignored);
    if (result.failed === 0) for (const uuid of uuids) failures.delete(uuid);
  }
  await send(jobRunSteps, await pass.wait(qcStore.fetchUnsyncedOfRun(jobRunUUID, { scansOnly })));
  const isSendable = (await pass.wait(qcStore.fetchSendableRuns())).includes(jobRunUUID);
  if (isSendable) await send(jobRuns, await pass.wait(qcStore.fetchUnsynced(jobRuns, [jobRunUUID])));
  ignored.tell();
}

/** Sends a run that the user has just finished. What doesn't get through is left to the passes of the sync. */
export async function sendFinishedRun(jobRunUUID: string): Promise<void> {
  if (qcSyncEnabled()) await sendChanges(new SyncPass(true), jobRunUUID).catch(() => {});
}

/** Sends all that was measured in a job. Fails when some of it still has to go up. */
export async function sendWaitingRuns(jobUUID: string): Promise<void> {
  const { qcStore } = QCData;
  const pass = new SyncPass(true);
  for (const jobRunUUID of await qcStore.fetchWaitingRuns(jobUUID)) {
    await sendChanges(pass, jobRunUUID).catch(() => {});
  }
  if ((await qcStore.fetchWaitingRuns(jobUUID)).length > 0) throw requestFailed();
}

/**
 * Exchanges a run and its scans with colleagues within seconds, without a pass of the sync. Gives the function that ends
 * it.
 */
export function followRun(job: QCJob, jobRunUUID: string): () => void {
  const failures: Failures = new Map();
  /** By the cloud's own time, up to where run and samples have come down. */
  let since: { run: string; samples: string } | undefined;

  const endListening = dataStoreEventEmitter.on('qc_job_downsynced', () => {
    since = undefined;
  });
  const end = withColleagues(job, async (pass) => {
    const { db, eventEmitter } = pass.stores.baseStore;
    const qcStore = qcStoreOf(db);
    since ??= await pass.wait(qcStore.fetchRunVersions(jobRunUUID));
    if (!since) return;
    // Notes are still being written.
    await sendChanges(pass, jobRunUUID, { scansOnly: true, failures });

    const find = async ({ name }: QCCollection, query: JsonRecord, updatedAt: string) => {
      const copies = await findCopies(pass, name)({ ...query, updatedAt: { $gt: updatedAt } });
      const times = copies.map((copy) => copy.updatedAt ?? '');
      return { copies, latest: [updatedAt, ...times].sort().at(-1) ?? '' };
    };
    // Scans go up before their run, so that whatever belongs to this version of it is found after it.
    const { run: runSince, samples: samplesSince } = since;
    const run = await find(jobRuns, { _id: jobRunUUID }, runSince);
    const samples = await find(jobRunSteps, { jobRunUUID }, samplesSince);
    if (run.copies.length + samples.copies.length === 0) return;
    const toSamples = samples.copies.map((copy) => jobRunSteps.fromAppDataJSON(copy));
    await pass.wait(qcStore.bulkInsertOrReplace(jobRunSteps, toSamples));
    const toRuns = run.copies.map((copy) => jobRuns.fromAppDataJSON(copy));
    await pass.wait(qcStore.bulkInsertOrReplace(jobRuns, toRuns));
    await pass.wait(qcStore.settleRuns([job.uuid]));
    eventEmitter.emit('qc_job_downsynced', job.uuid);
    // Those that lie below an own change were not stored, and would come again each time.
    since = { run: run.latest, samples: samples.latest };
  });
  return () => {
    end();
    endListening();
  };
}
