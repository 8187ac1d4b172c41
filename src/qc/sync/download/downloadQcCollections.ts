import {
  downloadAndSaveEntities,
  downloadAndSaveSharedEntities,
} from '@/datastore/sync/download/downloadPaged';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import type { JsonRecord } from '@/lib/json';
import type { QCBaseModel } from '../../records/QCBaseModel';
import { cleanupDanglingShares } from '../../sharing/cleanupDanglingShares';
import { qcStoreOf } from '../../store/QCData';
import type { QCStore } from '../../store/QCStore';
import { contentCollections, type QCCollection, qcCollections } from '../../store/qcCollections';
import { labelFailure } from '../routeMissing';
import { mostIds } from './searchPages';

/** A run that changed later may have samples that were not there yet when they were downloaded. */
const runsLagMs = 30_000;

interface Options {
  extraQuery?: JsonRecord;
  updatedAtUpperBound?: Date;
}

/** A new phone leaves out what was deleted. */
async function exclusionsOf(pass: SyncPass): Promise<JsonRecord> {
  const deleted = await pass.wait(qcStoreOf(pass.stores.baseStore.db).fetchDeletedJobUUIDs());
  const isListed = deleted.length > 0 && deleted.length <= mostIds;
  return { isDeleted: { $nin: [true, 1] }, ...(isListed && { jobUUID: { $nin: deleted } }) };
}

async function isFirstDownload(pass: SyncPass, qcStore: QCStore): Promise<boolean> {
  const hasSynced = await pass.wait(qcCollections.jobs.own.hasSyncedBefore());
  return !hasSynced && (await pass.wait(qcStore.fetchJobCount())) === 0;
}

/**
 * Brings jobs, parts, samples and runs one kind after the other, for services that don't know whole jobs. `endDownsync`
 * is called once jobs and parts are written: from then on runs may be created.
 */
export async function downloadQcCollections(pass: SyncPass, endDownsync: () => void): Promise<void> {
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  const failures: string[] = [];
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
  const download = <Item extends QCBaseModel>(
    collection: QCCollection<Item>,
    { extraQuery, ...options }: Options = {},
    canStart = [true, true],
  ) => {
    const { name, own, shared, pageSize, condition, fromAppDataJSON } = collection;
    const common = {
      ...options,
      collection: name,
      batchSize: pageSize,
      extraQuery: { ...condition, ...extraQuery },
      fromJSON: (document: unknown) => fromAppDataJSON(document),
      save: (records: readonly Item[]) => qcStore.bulkInsertOrReplace(collection, records),
      sort: ['updatedAt:1'] as const,
      quickSyncMode: true,
    };
    const sources = [
      { label: name, run: () => downloadAndSaveEntities(pass, { ...common, cursor: own }) },
      {
        label: `shared ${name}`,
        run: () => downloadAndSaveSharedEntities(pass, { ...common, cursor: shared }),
      },
    ];
    return Promise.all(
      sources.map(async ({ label, run }, index) => {
        if (canStart[index]) return attempt(label, run);
        failures.push(`${label} (skipped: run-steps failed)`);
        return false;
      }),
    );
  };

  let extraQuery: JsonRecord = {};
  try {
    const isFirst = await isFirstDownload(pass, qcStore);
    await download(qcCollections.jobs);
    if (isFirst) extraQuery = await exclusionsOf(pass);
    for (const collection of contentCollections.filter(({ isOfRun }) => !isOfRun)) {
      await download(collection, { extraQuery });
    }
  } finally {
    endDownsync();
  }

  const updatedAtUpperBound = new Date(Date.now() - runsLagMs);
  // Samples may be discarded, and their run finished.
  const { isDeleted: _, ...ofSamples } = extraQuery;
  let canStart = [true, true];
  for (const collection of contentCollections.filter(({ isOfRun }) => isOfRun)) {
    const hasCome = await download(collection, { extraQuery: ofSamples });
    canStart = canStart.map((can, source) => can && hasCome[source]);
  }
  await download(qcCollections.jobRuns, { extraQuery, updatedAtUpperBound }, canStart);
  const jobs = await pass.wait(qcStore.fetchJobSyncPlanRows());
  await attempt('discarded runs', () => pass.wait(qcStore.settleRuns(jobs.map(({ uuid }) => uuid))));
  await attempt('share cleanup', cleanupDanglingShares);
  if (failures.length > 0) throw new Error(`QC downloads failed: ${failures.join(', ')}`);
}
