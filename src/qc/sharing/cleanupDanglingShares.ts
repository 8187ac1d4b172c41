import { appData } from '@/datastore/sync/appData/appData';
import type { Database } from '@/platform/database/types';
import { AccountWork, normalEmail } from '../AccountWork';

/** Jobs that the service has not named once, by database. An answer may lack something for a moment. */
const pendingDanglingConfirmations = new WeakMap<Database, Set<string>>();

/** Removes jobs from this phone that are no longer shared with the user, unless something of them has to go up. */
export async function cleanupDanglingShares(): Promise<void> {
  const work = new AccountWork();
  const { store, email } = work;
  if (!store.db || !email) return;
  const missedBefore = pendingDanglingConfirmations.get(store.db) ?? new Set<string>();
  const missedNow = new Set<string>();
  const jobs = await store.fetchLocalUnownedJobs();
  if (jobs.length > 0) {
    const { items } = await work.step(() => appData.shares({ collection: 'jobs' }));
    const shared = new Set(
      items.filter(({ member }) => normalEmail(member.email) === email).map(({ uuid }) => uuid),
    );
    for (const { uuid } of jobs.filter((job) => !shared.has(job.uuid))) {
      if (missedBefore.has(uuid)) await work.step(() => store.deleteSyncedJobTree(uuid));
      else missedNow.add(uuid);
    }
  }
  pendingDanglingConfirmations.set(store.db, missedNow);
}
