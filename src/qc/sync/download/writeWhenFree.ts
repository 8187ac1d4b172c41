import type { SyncPass } from '@/datastore/sync/SyncPass';
import { qcSyncCoordinator } from '../QCSyncCoordinator';

/** Writes what has come down, but not while a run is created. */
export async function writeWhenFree(pass: SyncPass, write: () => Promise<void>): Promise<void> {
  if (!(await qcSyncCoordinator.beginDownsyncWhenReady())) {
    throw new Error('[SYNC.QC] run creation held the QC write gate too long; batch will retry next pass');
  }
  try {
    await pass.wait(write());
  } finally {
    qcSyncCoordinator.endDownsync();
  }
}
