/*
 * Follows a package switch whose download is cancelled, and checks which libraries are started and
 * in which order.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { joinApp } from '@/app/testing/joinApp';
import { provideQuilletColor } from '@/platform/nativeModules';
import { themeProvider } from '@/theme/themeManager';
import { loadSubscription } from './loadSubscription';

/**
 * Package ids in the order in which the native library was started.
 */
const started: unknown[] = [];
const library = {
  addListener: () => ({ remove() {} }),
  async start({ package_id }: { package_id: number }) {
    started.push(package_id);
    return { has_inspirations: false };
  },
  // Forces the way through the download page.
  isDownloadRequired: async () => ({ should_update: true }),
};
provideQuilletColor(() => library as never);

it('searches the package of before again when the download of another is cancelled', async () => {
  joinApp();
  // With onlineOnly set, loading would complete without asking for a download.
  jest.replaceProperty(themeProvider.options, 'onlineOnly', false);
  const [before, chosen] = [1, 2].map((id) => ({ id, package_id: id, package_name: 'Paints' }));
  CurrentUser.active_subscription = chosen;
  await new Promise<void>((onCancelled) => {
    const navigation = {
      navigate(_route: string, { onProductDownloadCancelled }: { onProductDownloadCancelled?: () => void }) {
        // The earlier package is active again before the callback runs, because the restart reads
        // the active subscription at that moment.
        CurrentUser.active_subscription = before;
        onProductDownloadCancelled?.();
      },
    };
    void loadSubscription({ subscription: chosen, navigation, onComplete: () => {}, onCancelled });
  });
  expect(started).toEqual([2, 1]);
});
