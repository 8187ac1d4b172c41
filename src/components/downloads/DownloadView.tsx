/*
 * Connects useLibraryDownload to the screen: the hook starts the download and leaves the page, and
 * this view shows its progress. While progress is 0, as during the size check or after a failure,
 * the frame stays empty.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';
import { strings } from '@/i18n/strings';
import { CancelNavButton } from '@/ui/header/CancelNavButton';
import { DownloadFrame, DownloadProgress } from './DownloadFrame';
import { useLibraryDownload } from './useLibraryDownload';

/** The library of a package that is searched on the phone comes down. */
export function DownloadView() {
  const navigation = useNavigation();
  const { progress, cancel } = useLibraryDownload();
  // The header button is set once, yet through this it calls the cancel of the latest render.
  const onHeaderButton = useEffectEvent(cancel);
  // A layout effect, so the button is in place before the page is painted.
  useLayoutEffect(() => {
    navigation.setOptions({ headerLeft: () => <CancelNavButton onPress={() => onHeaderButton()} /> });
  }, [navigation]);
  return (
    <DownloadFrame>
      {progress > 0 && (
        <DownloadProgress
          text={strings.products.package_download_please_wait}
          progress={progress}
          onCancel={cancel}
        />
      )}
    </DownloadFrame>
  );
}
