import type { SyncPass } from '@/datastore/sync/SyncPass';
import type { JsonRecord } from '@/lib/json';
import { qcStoreOf } from '../../store/QCData';
import type { RecordBelowJob } from '../../store/qcCollections';
import type { Download } from './downloadChanged';
import type { ManifestJob } from './planJobs';
import { mostIds, searchPage } from './searchPages';
import { writeWhenFree } from './writeWhenFree';

/** Brings what a query finds besides what the phone has. */
async function downloadOthers<Item extends RecordBelowJob>(
  pass: SyncPass,
  { collection, pause }: Download<Item>,
  query: JsonRecord,
  stored: readonly string[],
): Promise<void> {
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  const known = new Set(stored);
  for (let isComplete = false; !isComplete; ) {
    await pause();
    const others = { ...query, _id: { $nin: [...known] } };
    const { docs, count } = await searchPage(pass, collection, { query: others, sort: ['_id:1'] });
    const records = docs.map((document) => collection.fromAppDataJSON(document));
    await writeWhenFree(pass, () => qcStore.storeDownloaded(collection, records));
    isComplete = docs.length >= count || docs.every(({ uuid }) => known.has(uuid));
    for (const { uuid } of docs) known.add(uuid);
  }
}

interface StoredSample {
  uuid: string;
  run: string;
}

/** Runs that can be asked for at once, with the samples that the phone has of them. */
function groupRuns(runUUIDs: readonly string[], stored: readonly StoredSample[]) {
  const groups: { runs: string[]; samples: string[] }[] = [];
  for (const run of runUUIDs) {
    const samples = stored.filter((sample) => sample.run === run).map(({ uuid }) => uuid);
    const group = groups.at(-1);
    if (group && group.samples.length < mostIds / 2) {
      group.runs.push(run);
      group.samples.push(...samples);
    } else groups.push({ runs: [run], samples });
  }
  return groups;
}

/**
 * Brings what the cloud has below a job and the phone lacks: records that were shared with the account later keep their
 * time, which the cursor has passed by then.
 */
export async function downloadMissing<Item extends RecordBelowJob>(
  pass: SyncPass,
  download: Download<Item>,
  { uuid: jobUUID, counts }: ManifestJob,
  runUUIDs: readonly string[],
): Promise<void> {
  const { collection } = download;
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  const stored = await pass.wait(qcStore.fetchStoredBelow(collection, jobUUID));
  // The cloud also counts samples without a run.
  if ((counts[collection.name] ?? 0) <= stored.length) return;
  if (!collection.isOfRun) {
    const uuids = stored.map(({ uuid }) => uuid);
    await downloadOthers(pass, download, { jobUUID }, uuids);
    return;
  }
  for (const { runs, samples } of groupRuns(runUUIDs, stored)) {
    await downloadOthers(pass, download, { jobUUID, jobRunUUID: { $in: runs } }, samples);
  }
}
