import { SettingsManager } from '@/app/settings/SettingsManager';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { qcStoreOf } from '../store/QCData';
import { forgetNamedProfiles } from './cmykToleranceProfiles';
import { downloadQcCollections } from './downloadQcCollections';
import { downloadQcWholeJobSync } from './downloadQcWholeJobSync';
import { qcSyncCoordinator } from './QCSyncCoordinator';
import {
  isRouteMissingError,
  markWholeJobSyncRoutesMissing,
  wholeJobSyncRoutesKnownMissing,
} from './routeMissing';

/** Answers whether the service knows whole jobs. */
async function downloadWholeJobs(pass: SyncPass): Promise<boolean> {
  const mode = await pass.wait(SettingsManager.getQcWholeJobSyncMode());
  if (mode === 'legacy' || wholeJobSyncRoutesKnownMissing()) return false;
  try {
    await downloadQcWholeJobSync(pass);
    return true;
  } catch (error) {
    if (!pass.isCurrent() || !isRouteMissingError(error)) throw error;
    markWholeJobSyncRoutesMissing();
    return false;
  }
}

/** Brings what changed in the jobs that the account owns or shares. */
export async function downsyncJobs(pass: SyncPass): Promise<void> {
  if (await downloadWholeJobs(pass)) return;
  if (!qcSyncCoordinator.tryBeginDownsync()) {
    pass.needsFollowUp = true;
    return;
  }
  forgetNamedProfiles(qcStoreOf(pass.stores.baseStore.db));
  await downloadQcCollections(pass, () => qcSyncCoordinator.endDownsync());
  pass.stores.baseStore.eventEmitter.emit('qc_downsync_complete', []);
}
