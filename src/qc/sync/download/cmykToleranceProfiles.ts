import { downloadCmykProfile } from '@/color/cmyk/cmykProfile';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { cmykProfileIdsForSteps } from '../../settings/cmykProfileIds';
import { qcStoreOf } from '../../store/QCData';
import type { QCStore } from '../../store/QCStore';

/** What the parts of an account name. It takes seconds to read hundreds of them, so that is done after a change only. */
const namedProfiles = new WeakMap<QCStore, string[]>();

/** For new parts, which may name others. */
export const forgetNamedProfiles = (qcStore: QCStore): boolean => namedProfiles.delete(qcStore);

/** Lets limits for CMYK be judged offline, also in parts that came from the cloud. */
export async function downloadMissingCmykToleranceProfiles({ stores }: SyncPass): Promise<void> {
  const qcStore = qcStoreOf(stores.baseStore.db);
  const ids = namedProfiles.get(qcStore) ?? cmykProfileIdsForSteps(await qcStore.fetchPartOutlines());
  namedProfiles.set(qcStore, ids);
  for (const id of ids) await downloadCmykProfile(id).catch(() => {}); // The next pass tries again.
}
