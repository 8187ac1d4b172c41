import type { CloudDocument } from '@/datastore/sync/appData/searchPage';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import type { JsonRecord } from '@/lib/json';
import type { DownloadCursor } from '../../store/downloadOperations';
import { qcStoreOf } from '../../store/QCData';
import type { QCCollection, RecordBelowJob } from '../../store/qcCollections';
import { searchPage } from './searchPages';
import { writeWhenFree } from './writeWhenFree';

export interface Download<Item extends RecordBelowJob> {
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
