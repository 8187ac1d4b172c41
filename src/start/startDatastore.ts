import { CurrentUser } from '@/account/CurrentUser';
import { appTracker } from '@/app/tracking/appTracker';
import { saveLostPhoto } from '@/components/palettes/folder/folderPhoto';
import { checkScanHistoryForCZ3 } from '@/datastore/checkScansForCZ3';
import { DataStore } from '@/datastore/DataStore';
import { dataStoreEventEmitter } from '@/datastore/events';
import { accountKey } from '@/datastore/file/accountKey';
import { doImport } from '@/datastore/legacyImport/doImport';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import { AWSPubSub } from '@/datastore/sync/realtime/AWSPubSub';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { repairStoredJobs } from '@/qc/repairs/repairStoredJobs';
import { followChanges } from '@/qc/sync/followChanges';
import { qcSyncEnabled } from '@/qc/sync/qcSyncEnabled';
import { themeProvider } from '@/theme/themeManager';
import { takeOverGuestData } from './guestData';

// A damaged file that was begun anew while the app runs wants to be filled too.
dataStoreEventEmitter.on('db_ready', () => SyncManager.Instance.scheduleSync());
followChanges();

/** Opens the account's database and keeps it in step with the cloud. */
export async function startDatastore(): Promise<void> {
  const { email, active_subscription, isAnonymous } = CurrentUser;
  if (!email || !active_subscription) return;
  // In a file of its own, so it opens whatever becomes of the other.
  if (themeProvider.options.libraryManager && !isAnonymous)
    LibraryDataStore.startAndInit(email).catch((error) => appTracker.captureException(error));
  await DataStore.startAndInit(accountKey(email));
  void checkScanHistoryForCZ3();
  AWSPubSub.subscribe();
  // The next start tries again what fails here.
  if (qcSyncEnabled()) repairStoredJobs().catch((error) => appTracker.captureException(error));
  doImport(DataStore).catch((error) => appTracker.captureException(error));
  takeOverGuestData().catch((error) => appTracker.captureException(error));
  saveLostPhoto().catch((error) => appTracker.captureException(error));
}
