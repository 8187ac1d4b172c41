import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { strings } from '@/i18n/strings';
import { cancel } from '@/navigation/headers';
import type { Routes } from '@/navigation/route';
import { DownloadView } from './DownloadView';
import { SQLiteDownloadView } from './SQLiteDownloadView';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    DownloadProducts:
      | {
          /** The active package when left out. */
          subscriptionForDownload?: ProductSubscription;
          /** Searches of this package then run on the phone. */
          enableBrantixOfflineSearch?: boolean;
          onProductDownloadComplete?: () => void;
          onProductDownloadCancelled?: () => void;
        }
      | undefined;
    SQLiteDownload: { packageId: string; onComplete?: () => void; onCancel?: () => void };
  }
}

/** Libraries that are searched on the phone come down on these pages. */
export const downloadRoutes: Routes = {
  DownloadProducts: {
    screen: DownloadView,
    options: cancel(() => strings.page_titles.download_products),
  },
  SQLiteDownload: {
    screen: SQLiteDownloadView,
    options: cancel(() => strings.page_titles.download_products),
  },
};
