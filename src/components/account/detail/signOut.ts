import { CurrentUser } from '@/account/CurrentUser';
import { currentSession, type Session } from '@/account/currentSession';
import { DataStore } from '@/datastore/DataStore';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { hasPictures } from '@/datastore/sync/upload/uploadImgs';
import { strings } from '@/i18n/strings';
import { waitAtMost } from '@/lib/waitAtMost';
import { logoutUser } from '@/navigation/logoutUser';
import { dialogs } from '@/platform/dialogs';

const longestUploadMs = 5000;
const pauseMs = 1000;

/** Whether something is on this phone only. What the service has refused for good doesn't count. */
const hasUnsent = async (): Promise<boolean> =>
  (await DataStore.needsUpsync()) || (await hasPictures()) || (await QPSyncMan.Instance.hasUploads());

async function uploadChanges(session: Session): Promise<void> {
  const { Instance: manager } = SyncManager;
  // A picture has another pass follow. One that ends late may find the next account signed in.
  for (let passes = 0; passes < 5 && session.isCurrent() && (await hasUnsent()); passes++) {
    // Uploads come first in a pass, and one that is running already may download for minutes.
    await manager.cancelSync();
    // Pictures that are on their way already go on beside it.
    if ((await manager.sync()) === 'busy') await new Promise((resolve) => setTimeout(resolve, pauseMs));
  }
}

/**
 * What was saved just before would else wait on this phone until the same user comes back to it. Where it can't go up,
 * the user decides.
 */
export function signOut(oneAtATime = (work: () => Promise<void>) => work()): Promise<void> {
  const session = currentSession();
  // Meanwhile the service can have ended it, and somebody else have signed in.
  const end = async () => {
    if (session.isCurrent()) await logoutUser();
  };
  return oneAtATime(async () => {
    await waitAtMost(longestUploadMs, uploadChanges(session)).catch(() => {});
    // What a guest has made goes to the next person on this phone.
    const isLeft = !CurrentUser.isUsingAnonymousEmail && (await hasUnsent().catch(() => false));
    if (!isLeft) return end();
    if (!session.isCurrent()) return;
    const { buttons, user_profile: texts } = strings;
    dialogs.alert(texts.sync_incomplete_title, texts.sync_incomplete_logout, [
      { text: buttons.cancel, style: 'cancel' },
      { text: texts.logout, style: 'destructive', onPress: () => void oneAtATime(end) },
    ]);
  });
}
