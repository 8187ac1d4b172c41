import { nextFrame } from '@/lib/nextFrame';
import type { AccountWork } from '../AccountWork';
import type { QCJob } from '../records/QCJob';
import { repairOnce } from './repairOnce';

/** One after the other, as their scans are large. */
async function forEachJob(work: AccountWork, repair: (job: QCJob) => Promise<unknown>): Promise<void> {
  const { store } = work;
  for (const { uuid, isDeleted } of await store.fetchJobSyncPlanRows()) {
    const job = isDeleted ? undefined : await store.fetchJob(uuid);
    if (job) await work.step(() => repair(job));
  }
}

/** Earlier versions of the app didn't tell jobs by their instruments. */
export const backfillInstrumentFamily = (): Promise<void> =>
  repairOnce('qc-instrument-family-backfill-v2', (work) =>
    forEachJob(work, async (job) => {
      const { uuid, instrumentFamily } = job;
      if (instrumentFamily || (await work.store.selfHealJobInstrumentFamily({ job }))) return;
      await work.store.updateJobInstrumentFamily({
        uuid,
        instrumentFamily: 'brantix1',
        familyInferred: true,
      });
    }),
  );

/** Earlier versions of the app took some instruments for others. */
export const reresolveInferredInstrumentFamily = (): Promise<void> =>
  repairOnce('qc-instrument-family-reresolve-v1', (work) =>
    forEachJob(work, async (job) => {
      const unknown = job.with({ instrumentFamily: undefined });
      if (job.familyInferred) await work.store.selfHealJobInstrumentFamily({ job: unknown });
    }),
  );

/**
 * Has the colours of all parts stored, so that lists are quick from the first time on. Earlier versions of the app left
 * those of standards that were replaced.
 */
export const backfillJobStepHex = (): Promise<void> =>
  repairOnce('qc-job-step-hex-cache-v3', (work) =>
    forEachJob(work, async (job) => {
      const { store } = work;
      await store.forgetStandardHexes(job.uuid);
      const parts = await store.fetchPartOutlines({ jobUUIDs: [job.uuid] });
      for (const part of parts) await work.step(() => store.fetchStandardHexes([part], job));
    }),
  );

/** Whole samples are read for it, each 200 KB. */
const samplesAtOnce = 20;

/** Earlier versions of the app left the results of samples that were undone or taken anew, and lists believe them. */
const emptyWrongResults = (): Promise<void> =>
  repairOnce('qc-run-step-results-v1', (work) =>
    forEachJob(work, async ({ uuid }) => {
      let last: string | undefined = '';
      while (last !== undefined) {
        const after: string = last;
        last = await work.step(() => work.store.emptyWrongStats(uuid, after, samplesAtOnce));
        await nextFrame();
      }
    }),
  );

/** Brings jobs that earlier versions of the app have stored up to what this one expects. */
export async function repairStoredJobs(): Promise<void> {
  await Promise.all([
    backfillInstrumentFamily().then(reresolveInferredInstrumentFamily),
    backfillJobStepHex(),
    emptyWrongResults(),
  ]);
}
