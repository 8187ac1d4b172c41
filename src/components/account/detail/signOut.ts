import { currentSession } from '@/account/currentSession';
import { DataStore } from '@/datastore/DataStore';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { waitAtMost } from '@/lib/waitAtMost';
import { logoutUser } from '@/navigation/logoutUser';

const longestUploadMs = 5000;

async function uploadChanges(): Promise<void> {
  const { Instance: manager } = SyncManager;
  // A picture has another pass follow.
  for (let passes = 0; passes < 3 && (await DataStore.needsUpsync()); passes++) {
    // Uploads come first in a pass, and one that is running already may download for minutes.
    await manager.cancelSync();
    await manager.sync();
  }
}

/** What was saved just before would else wait on this phone until the same user comes back to it. */
export async function signOut(): Promise<void> {
  const session = currentSession();
  await waitAtMost(longestUploadMs, uploadChanges()).catch(() => {});
  // Meanwhile the service can have ended it, and somebody else have signed in.
  if (session.isCurrent()) await logoutUser();
}
