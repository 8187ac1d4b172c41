import { CurrentUser } from '@/account/CurrentUser';
import { EnvironmentId } from '@/account/serviceEnvironments';
import { store } from '@/app/state/store';
import { checkScanHistoryForCZ3 } from '@/datastore/checkScansForCZ3';
import { DataStore } from '@/datastore/DataStore';
import { AWSPubSub } from '@/datastore/sync/realtime/AWSPubSub';
import { SyncManager } from '@/datastore/sync/SyncManager';

/** Opens the account's database and keeps it in step with the cloud; the staging services have one of their own. */
export async function startDatastore(): Promise<void> {
  const { email, active_subscription } = CurrentUser;
  if (!email || !active_subscription) return;
  const isStaging = store.getState().app.serviceURLs.name === EnvironmentId.Staging;
  await DataStore.startAndInit(`${email}_app_content${isStaging ? '_staging' : ''}`);
  void checkScanHistoryForCZ3();
  AWSPubSub.subscribe();
  SyncManager.Instance.scheduleSync();
}
