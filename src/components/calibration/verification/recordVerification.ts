import { currentSession } from '@/account/currentSession';
import { DataStore } from '@/datastore/DataStore';
import { appData } from '@/datastore/sync/appData/appData';
import type { VerificationScanResult } from '@/instrument/Colorimeter';

/** Tells the cloud, or keeps the results for the next sync. Never fails, so nobody needs to wait for it. */
export async function recordVerification(results: readonly VerificationScanResult[]): Promise<void> {
  const session = currentSession();
  try {
    await appData.uploadVerificationScans([DataStore.verificationStore.createJSON(results)]);
  } catch {
    // The database that is open now may be another account's.
    if (session.isCurrent()) await DataStore.verificationStore.insert(results).catch(() => {});
  }
}
