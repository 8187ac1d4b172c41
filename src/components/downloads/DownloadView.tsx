import { strings } from '@/i18n/strings';
import { DownloadFrame, DownloadProgress } from './DownloadFrame';
import { useLibraryDownload } from './useLibraryDownload';

/** The library of a package that is searched on the phone comes down. */
export function DownloadView() {
  const { progress, cancel } = useLibraryDownload();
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
