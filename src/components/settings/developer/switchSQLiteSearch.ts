import { CurrentUser } from '@/account/CurrentUser';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { navigationService } from '@/navigation/navigationService';
import { ProductManager } from '@/search/packages/ProductManager';
import { changeSetting } from '../changeSetting';

const settingName = 'use_sqlite_search';

const store = (isUsed: boolean) => changeSetting(settingName, isUsed, SettingsManager.setUseSQLiteSearch);

/** Chooses between the two searches on the phone. Each has a library of its own, which comes down first if need be. */
export async function switchSQLiteSearch(isUsed: boolean): Promise<void> {
  const active = CurrentUser.active_subscription;
  if (!active) {
    await SettingsManager.setUseSQLiteSearch(isUsed);
    return;
  }
  const { id: subscription_id, package_id, published_urls: urls = [] } = active;
  if (isUsed && (await ProductManager.isSQLiteDownloadRequired(String(package_id)))) {
    navigationService.navigate({
      routeName: 'SQLiteDownload',
      // The page stores the choice itself: it also offers to keep the other search.
      params: { packageId: String(package_id), onComplete: () => void reportStored(), onCancel: () => {} },
    });
  } else if (!isUsed && (await ProductManager.isDownloadRequired({ urls, package_id, subscription_id }))) {
    navigationService.navigate({
      routeName: 'DownloadProducts',
      params: { subscriptionForDownload: active, onProductDownloadComplete: () => void store(false) },
    });
  } else {
    await store(isUsed);
  }
}

async function reportStored() {
  appTracker.onSettingChanged({ settingName, settingValue: await SettingsManager.isUsingSQLiteSearch() });
}
