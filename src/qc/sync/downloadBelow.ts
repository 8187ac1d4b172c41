import type { CloudDocument } from '@/datastore/sync/appData/searchPage';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import type { JsonRecord } from '@/platform/json';
import type { DownloadCursor } from '../store/downloadOperations';
import { qcStoreOf } from '../store/QCData';
import type { QCCollection, RecordBelowJob } from '../store/qcCollections';
import type { ManifestJob } from './planJobs';
import { mostIds, searchPage } from './searchPages';
import { writeWhenFree } from './writeWhenFree';

interface Download<Item extends RecordBelowJob> {
  collection: QCCollection<Item>;
  /** Called before each step. */
  pause(): Promise<void>;
}

/**
 * Records that went up together have the same time, and a step may end among them: then the others of that time come
 * first.
 */
function conditionsAfter({ updatedAt, uuids, isBetween }: DownloadCursor): JsonRecord {
  if (!isBetween) return { updatedAt: { $gt: updatedAt } };
  const before = new Date(Date.parse(updatedAt) - 1).toISOString();
  return { updatedAt: { $gt: before, $lte: updatedAt }, _id: { $nin: uuids } };
}

/** The cursor after a step, which holds the oldest changes first. */
function moveCursor(
  before: DownloadCursor | undefined,
  { docs, count }: { docs: readonly CloudDocument[]; count: number },
): DownloadCursor {
  const updatedAt = docs.at(-1)?.updatedAt ?? before?.updatedAt ?? '';
  const uuids = docs.filter((document) => document.updatedAt === updatedAt).map(({ uuid }) => uuid);
  const known = before?.updatedAt === updatedAt ? before.uuids : [];
  const next = { updatedAt, uuids: [...new Set([...known, ...uuids])], isBetween: docs.length < count };
  // Such a service would be asked for ever.
  if (docs.length > 0 && next.uuids.length === known.length) {
    throw new Error('[SYNC.QC] the service gives again what has come');
  }
  return next;
}

/**
 * Brings what changed below some jobs since it last came down, a few records at a time. Each step is stored with its
 * cursor, so that after an interruption nothing comes again. Several jobs at once must be new to the phone.
 */
export async function downloadChanged<Item extends RecordBelowJob>(
  pass: SyncPass,
  { collection, pause }: Download<Item>,
  jobUUIDs: readonly string[],
): Promise<void> {
  const { table, fromAppDataJSON } = collection;
  const qcStore = qcStoreOf(pass.stores.baseStore.db);
  let cursor =
    jobUUIDs.length === 1 ? await pass.wait(qcStore.fetchDownloadCursor(table, jobUUIDs[0])) : undefined;
  for (let isComplete = false; !isComplete; ) {
    await pause();
    const query = { jobUUID: { $in: jobUUIDs }, ...(cursor && conditionsAfter(cursor)) };
    // Pages are no help here: what changes meanwhile moves them.
    const page = await searchPage(pass, collection, { query, sort: ['updatedAt:1', '_id:1'] });
    const next = moveCursor(cursor, page);
    const records = page.docs.map((document) => fromAppDataJSON(document));
    await writeWhenFree(pass, () => qcStore.storeDownloaded(collection, records, jobUUIDs, next));
    isComplete = !cursor?.isBetween && !next.isBetween;
    cursor = next;
  }
}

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
