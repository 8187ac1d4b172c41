import { useEffect, useState } from 'react';
import { useRootState } from '@/app/hooks/useRootState';
import { loadDeveloperOptions, reloadSettingsAfterSignOut } from '@/app/settings/initAppSettings';
import { fetchCollections } from '@/app/state/fetchCollections';
import { store } from '@/app/state/store';
import { appTracker } from '@/app/tracking/appTracker';
import { DataStore } from '@/datastore/DataStore';
import { AWSPubSub } from '@/datastore/sync/realtime/AWSPubSub';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { loadCatalogue } from '@/edition-features/pelmontCatalogue/loadCatalogue';
import { navigationService } from '@/navigation/navigationService';
import { openPages, whenPagesAllow } from '@/navigation/topNavigator';
import { fetchPictures } from '@/res/fetchPictures';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { BannerScreen } from './BannerScreen';
import { firstRoute } from './firstRoute';
import { initQuilletColor } from './initQuilletColor';
import { offerLibrary } from './offerLibrary';
import { startBluetooth } from './startBluetooth';
import { startDatastore } from './startDatastore';
import { useIsAuthed } from './useIsAuthed';

async function startLibraries(): Promise<void> {
  // The app works with the settings of a fresh start too.
  await reloadSettingsAfterSignOut().catch(() => {});
  await loadDeveloperOptions().catch(() => {});
  await initQuilletColor();
  // Without an instrument the app still searches and saves.
  await startBluetooth().catch((error) => appTracker.captureException(error));
}

async function leaveDatastore(): Promise<void> {
  await SyncManager.Instance.cancelSync();
  await DataStore.closeDB();
}

/** What nobody needs on the first page, and would delay it. */
function startTheRest(): void {
  void AWSPubSub.init(SyncManager.Instance);
  // The other editions never read the notations.
  if (themeProvider.options.orvikNavigator) store.dispatch(fetchCollections());
  // Browsers fetch it apart from the app, for which the network may be gone later.
  if (themeManager.isPelmont) loadCatalogue().catch(() => {});
  fetchPictures();
}

const isStarted = (pages: string[]) => pages.length > 0 && !pages.includes('AuthCheckScreen');

/** Starts what the active package needs, then replaces itself with the first screen. */
export function AuthCheck() {
  const isAuthed = useIsAuthed();
  const packageId = useRootState(({ productSearch }) => productSearch.productSubscription?.id);
  const [isReady, setIsReady] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another package needs another start.
  useEffect(() => {
    if (!isAuthed) {
      // A guest who signs in is there already, and for a moment nobody is signed in.
      if (!openPages().includes('LoginStack')) navigationService.resetNavTo('LoginStack');
      return;
    }
    let isOutdated = false;
    startLibraries().then(
      () => isOutdated || setIsReady(true),
      () => isOutdated || navigationService.resetNavTo('LoginStack'),
    );
    return () => {
      isOutdated = true;
    };
  }, [isAuthed, packageId]);

  useEffect(() => {
    whenPagesAllow(isStarted, () => setTimeout(startTheRest));
    const done = isAuthed ? startDatastore() : leaveDatastore();
    // Without its database the app still measures and searches; the next start tries again.
    done.catch((error) => appTracker.captureException(error));
  }, [isAuthed]);

  useEffect(() => {
    if (!isReady) return;
    let isOutdated = false;
    firstRoute().then(
      ({ routeName, params }) => isOutdated || navigationService.resetNavTo(routeName, params),
      // A choice that can't be read keeps nobody waiting here.
      () => isOutdated || navigationService.resetNavTo('Main'),
    );
    offerLibrary();
    return () => {
      isOutdated = true;
    };
  }, [isReady]);

  return <BannerScreen />;
}
