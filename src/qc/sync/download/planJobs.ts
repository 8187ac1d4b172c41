import type { QcSyncManifest } from '@/datastore/sync/appData/qcAnswers';
import { contentCollections } from '../../store/qcCollections';

export type ManifestJob = QcSyncManifest['jobs'][number];

const mostJobs = 20;
/** Parts and samples, which hold scans. */
const mostScanned = 100;

/** What has changed since it was downloaded, and what isn't there. `syncStates` hold the changes by the ids of their jobs. */
export function diffManifestAgainstLocal(
  manifestJobs: readonly ManifestJob[],
  syncStates: ReadonlyMap<string, string>,
  localJobUUIDs: readonly string[],
): ManifestJob[] {
  const local = new Set(localJobUUIDs);
  return manifestJobs.filter(
    ({ uuid, maxUpdatedAt }) => syncStates.get(uuid) !== maxUpdatedAt || !local.has(uuid),
  );
}

const weightOf = ({ counts }: ManifestJob) =>
  contentCollections.reduce((total, { name }) => total + (counts[name] ?? 0), 0);

/** Jobs to ask for at once. A heavy one goes alone, and so does one of which the phone has something: `begun`. */
export function batchManifestJobs(
  staleJobs: readonly ManifestJob[],
  begun: ReadonlySet<string> = new Set(),
): ManifestJob[][] {
  const batches = staleJobs.filter(({ uuid }) => begun.has(uuid)).map((job) => [job]);
  let batch: ManifestJob[] | undefined;
  let weight = 0;
  for (const job of staleJobs.filter(({ uuid }) => !begun.has(uuid))) {
    weight += weightOf(job);
    if (batch && batch.length < mostJobs && weight <= mostScanned) {
      batch.push(job);
    } else {
      batch = [job];
      batches.push(batch);
      weight = weightOf(job);
    }
  }
  return batches;
}
