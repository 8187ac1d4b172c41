import { downloadCmykProfile } from '@/color/cmyk/cmykProfile';
import { cmykProfileIdsForSteps } from '@/qc/settings/cmykProfileIds';
import type { QCStore } from '@/qc/store/QCStore';
import type { SyncPass } from '../SyncPass';

/** What the parts of an account name. It takes seconds to read hundreds of them, so that is done after a change only. */
const namedProfiles = new WeakMap<QCStore, string[]>();

/** Lets limits for CMYK be judged offline, also in parts that came from the cloud. */
export async function downloadMissingCmykToleranceProfiles({ stores, hasNewJobs }: SyncPass): Promise<void> {
  const { qcStore } = stores;
  const known = hasNewJobs ? undefined : namedProfiles.get(qcStore);
  const ids = known ?? cmykProfileIdsForSteps(await qcStore.fetchPartOutlines());
  namedProfiles.set(qcStore, ids);
  for (const id of ids) await downloadCmykProfile(id).catch(() => {}); // The next pass tries again.
}
