import type { SyncPass } from '@/datastore/sync/SyncPass';
import type { Database } from '@/platform/database/types';
import { qcStoreOf } from '../../store/QCData';

/** Jobs that the latest manifest lacked, by database. An answer may lack something for a moment. */
const absentOnce = new WeakMap<Database, Set<string>>();

/** Removes jobs that two manifests in a row lack, unless something of them has to go up. Gives their ids. */
export async function deleteJobsMissingFromManifest(
  pass: SyncPass,
  localJobUUIDs: readonly string[],
  manifestUUIDs: ReadonlySet<string>,
): Promise<string[]> {
  const { baseStore } = pass.stores;
  const qcStore = qcStoreOf(baseStore.db);
  if (!qcStore.db) return [];
  const missedBefore = absentOnce.get(qcStore.db) ?? new Set<string>();
  const missedNow = new Set<string>();
  absentOnce.set(qcStore.db, missedNow);
  const deleted: string[] = [];
  for (const uuid of localJobUUIDs.filter((local) => !manifestUUIDs.has(local))) {
    if (!missedBefore.has(uuid)) {
      if (!(await pass.wait(qcStore.jobSubtreeHasDirtyRows(uuid)))) missedNow.add(uuid);
    } else if (await pass.wait(qcStore.deleteSyncedJobTree(uuid))) {
      deleted.push(uuid);
      baseStore.eventEmitter.emit('qc_job_downsynced', uuid);
    }
  }
  return deleted;
}
