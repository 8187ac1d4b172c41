import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';
import { reloadSettingsAfterSignOut } from '@/app/settings/initAppSettings';
import type { RootState } from '@/app/state/RootState';
import { navigationService } from '@/navigation/navigationService';
import { BannerScreen } from './BannerScreen';
import { firstRoute } from './firstRoute';
import { initQuilletColor } from './initQuilletColor';
import { requiredDownload } from './requiredDownload';

/** Starts the colour library for the active package, then replaces itself with the first screen. */
export function AuthCheck() {
  const isAuthed = useSelector(() => CurrentUser.isAuthed);
  const activePackage = useSelector((state: RootState) => state.productSearch.productSubscription);
  const [isLibraryReady, setIsLibraryReady] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the library starts anew with another package.
  useEffect(() => {
    reloadSettingsAfterSignOut()
      .then(initQuilletColor)
      .then(
        () => setIsLibraryReady(true),
        () => navigationService.resetNavTo('LoginStack'),
      );
  }, [activePackage]);

  useEffect(() => {
    if (!isAuthed) navigationService.resetNavTo('LoginStack');
  }, [isAuthed]);

  useEffect(() => {
    if (!isLibraryReady) return;
    void firstRoute().then(({ name, params }) => navigationService.resetNavTo(name, params));
  }, [isLibraryReady]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another package may need another library.
  useEffect(() => {
    if (!isLibraryReady) return;
    requiredDownload().then(
      (download) => download && navigationService.resetNavTo('DownloadProducts', download),
      // Without an answer the app goes on with the library it has.
      () => {},
    );
  }, [isLibraryReady, activePackage]);

  return <BannerScreen />;
}
