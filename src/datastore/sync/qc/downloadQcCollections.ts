/*
 * Fetches four QC collections in a fixed order, so that runs come only after the samples they
 * refer to. Each kind is read from two sources at once, every source with its own cursor. A source
 * that fails is noted in a shared list instead of thrown, so its sibling and the later kinds still
 * get their turn, and the list becomes a single error at the very end.
 */
import type { JsonRecord } from '@/platform/json';
import { QCJob } from '@/qc/records/QCJob';
import { QCJobRun } from '@/qc/records/QCJobRun';
import { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import { QCJobStep } from '@/qc/records/QCJobStep';
import { cleanupDanglingShares } from '@/qc/sharing/cleanupDanglingShares';
import type { QCStore } from '@/qc/store/QCStore';
import { downloadAndSaveEntities, downloadAndSaveSharedEntities } from '../download/downloadPaged';
import { SyncKey } from '../SyncKey';
import type { SyncPass } from '../SyncPass';
import { labelFailure } from './routeMissing';

/** A longer list is no condition that services take. */
const mostExcludedJobs = 1000;
/** A run that changed later may have samples that were not there yet when they were downloaded. */
const runsLagMs = 30_000;

interface Download<Item> {
  collection: string;
  batchSize: number;
  own: SyncKey;
  shared: SyncKey;
  fromJSON(document: unknown): Item;
  save(items: readonly Item[]): Promise<void>;
  extraQuery?: JsonRecord;
  updatedAtUpperBound?: Date;
}

/** A new phone leaves out what was deleted. */
async function exclusionsOf(pass: SyncPass): Promise<JsonRecord> {
  const deleted = await pass.wait(pass.stores.qcStore.fetchDeletedJobUUIDs());
  // With 1000 deleted jobs their ids are still sent; with 1001 the condition is dropped whole and
  // the `isDeleted` filter alone remains. An empty list adds nothing either, since spreading
  // `false` gives no keys.
  const isListed = deleted.length > 0 && deleted.length <= mostExcludedJobs;
  return { isDeleted: { $nin: [true, 1] }, ...(isListed && { jobUUID: { $nin: deleted } }) };
}

async function isFirstDownload(pass: SyncPass, qcStore: QCStore): Promise<boolean> {
  const hasSynced = await pass.wait(SyncKey.Jobs.hasSyncedBefore());
  return !hasSynced && (await pass.wait(qcStore.fetchJobCount())) === 0;
}

/**
 * Brings jobs, parts, samples and runs one kind after the other, for services that don't know whole jobs. `endDownsync`
 * is called once jobs and parts are written: from then on runs may be created.
 */
export async function downloadQcCollections(pass: SyncPass, endDownsync: () => void): Promise<void> {
  const { qcStore } = pass.stores;
  const failures: string[] = [];
  // Turns a throw into a labelled entry and `false`, which lets callers go on and still learn what
  // didn't come.
  const attempt = async (label: string, work: () => Promise<unknown>): Promise<boolean> => {
    try {
      await work();
      return true;
    } catch (error) {
      failures.push(labelFailure(label, error));
      return false;
    }
  };
  /** The account's own and those of others side by side. Answers which of them have come. */
  const download = <Item>({ own, shared, ...options }: Download<Item>, canStart = [true, true]) => {
    const { collection } = options;
    const common = { ...options, sort: ['updatedAt:1'] as const, quickSyncMode: true };
    const sources = [
      { label: collection, run: () => downloadAndSaveEntities(pass, { ...common, cursor: own }) },
      {
        label: `shared ${collection}`,
        run: () => downloadAndSaveSharedEntities(pass, { ...common, cursor: shared }),
      },
    ];
    return Promise.all(
      sources.map(async ({ label, run }, index) => {
        // Index 0 stands for the account's own source and 1 for the shared one, here as in the
        // result. Given `[true, false]`, own runs are downloaded, while shared ones are skipped
        // and still count as a failure.
        if (canStart[index]) return attempt(label, run);
        failures.push(`${label} (skipped: run-steps failed)`);
        return false;
      }),
    );
  };

  let extraQuery: JsonRecord = {};
  try {
    // Has to be asked before the jobs come down: they fill the table, and the count would no
    // longer be zero.
    const isFirst = await isFirstDownload(pass, qcStore);
    await download({
      collection: 'jobs',
      batchSize: 250,
      own: SyncKey.Jobs,
      shared: SyncKey.SharedJobs,
      fromJSON: (document) => QCJob.fromAppDataJSON(document),
      save: qcStore.bulkInsertOrReplaceJobs,
    });
    // Read once the jobs are written, so that deleted ones among them are left out too. In later
    // passes the query stays empty, and nothing is filtered by deletion.
    if (isFirst) extraQuery = await exclusionsOf(pass);
    await download({
      collection: 'job-steps',
      batchSize: 100,
      own: SyncKey.JobSteps,
      shared: SyncKey.SharedJobSteps,
      fromJSON: (document) => QCJobStep.fromAppDataJSON(document),
      save: qcStore.bulkInsertOrReplaceJobSteps,
      extraQuery,
    });
  } finally {
    // Failed downloads don't throw, but the queries around them can. The caller's phase ends then
    // too, and the error goes on without samples or runs being tried.
    endDownsync();
  }

  // Taken before the samples are fetched, as a slow download would otherwise move the bound past
  // runs whose samples it missed. If samples start at 12:00:00, runs are bounded at 11:59:30,
  // however long the samples take.
  const updatedAtUpperBound = new Date(Date.now() - runsLagMs);
  const hasSamples = await download({
    collection: 'job-run-steps',
    batchSize: 100,
    own: SyncKey.JobRunSteps,
    shared: SyncKey.SharedJobRunSteps,
    fromJSON: (document) => QCJobRunStep.fromAppDataJSON(document),
    save: qcStore.bulkInsertOrReplaceJobRunSteps,
    extraQuery,
  });
  await download(
    {
      collection: 'job-runs',
      batchSize: 250,
      own: SyncKey.JobRuns,
      shared: SyncKey.SharedJobRuns,
      fromJSON: (document) => QCJobRun.fromAppDataJSON(document),
      save: qcStore.bulkInsertOrReplaceJobRuns,
      extraQuery,
      updatedAtUpperBound,
    },
    hasSamples,
  );
  // Tried after failed downloads as well; its own failure joins the same list.
  await attempt('share cleanup', cleanupDanglingShares);
  if (failures.length > 0) throw new Error(`QC downloads failed: ${failures.join(', ')}`);
}
