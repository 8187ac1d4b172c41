/*
 * Tries the download of whole jobs first and goes collection by collection only if that yields
 * nothing. The second way needs the write gate at once: if it is taken, the pass is marked for a
 * follow-up and ends here.
 */
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { qcStoreOf } from '../store/QCData';
import { forgetNamedProfiles } from './cmykToleranceProfiles';
import { downloadQcCollections } from './downloadQcCollections';
import { downloadQcWholeJobSync } from './downloadQcWholeJobSync';
import { qcSyncCoordinator } from './QCSyncCoordinator';
import { byWholeJobRoutes } from './routeMissing';

/** Brings what changed in the jobs that the account owns or shares. */
export async function downsyncJobs(pass: SyncPass): Promise<void> {
  const hasWholeJobs = await byWholeJobRoutes(pass, async () => {
    await downloadQcWholeJobSync(pass);
    return true;
  });
  if (hasWholeJobs) return;
  if (!qcSyncCoordinator.tryBeginDownsync()) {
    pass.needsFollowUp = true;
    return;
  }
  forgetNamedProfiles(qcStoreOf(pass.stores.baseStore.db));
  // The gate is ended by the callback, which passes to the download along with the duty to call
  // it.
  await downloadQcCollections(pass, () => qcSyncCoordinator.endDownsync());
  pass.stores.baseStore.eventEmitter.emit('qc_downsync_complete', []);
}
