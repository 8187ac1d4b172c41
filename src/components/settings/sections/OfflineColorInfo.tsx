/*
 * Opens a list of the account's packages and asks, for a pressed one, how its colours should be
 * searched. Each row tells the search preference read as the list opens; a press reads it again
 * and shows a dialog. From there the user can go to the download screen or, for a package that is
 * offline now, return to online search. Both ways end in a reset to the auth check screen, the
 * download's once it has completed.
 */
import { useNavigation } from '@react-navigation/native';
import { CurrentUser } from '@/account/CurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { appTracker } from '@/app/tracking/appTracker';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { dialogs } from '@/platform/dialogs';
import {
  isBrantixOfflineSearchEnabled,
  setBrantixOfflineSearchEnabled,
} from '@/search/packages/brantixOfflineSearch';
import { Section } from '../rows/itemPrimitives';
import { SettingsItem } from '../rows/SettingsItem';
import type { SelectionRow } from '../selection/SingleSelectionParams';

/** A preference that can't be read counts as off, as it does for searches. */
const isOffline = (subscription: ProductSubscription) =>
  isBrantixOfflineSearchEnabled(subscription).catch(() => false);

/**
 * The id becomes a text here, so `onPressItem` must compare it with `String(other.id)`; a numeric
 * 1 would never equal '1'.
 */
const toRow = async (subscription: ProductSubscription): Promise<SelectionRow> => ({
  id: String(subscription.id),
  title: subscription.package_name,
  desc: (await isOffline(subscription))
    ? strings.settings.offline_search_active
    : strings.settings.online_search_active,
  selected: false,
});

/**
 * The preference is written before the reset. If writing fails, the user stays where they are and
 * the caller's `catch` reports the error.
 */
async function searchOnline(subscription: ProductSubscription) {
  await setBrantixOfflineSearchEnabled(subscription, false);
  navigationService.resetNavTo('AuthCheckScreen');
}

const download = (subscription: ProductSubscription) =>
  navigationService.navigate({
    routeName: 'DownloadProducts',
    params: {
      subscriptionForDownload: subscription,
      enableBrantixOfflineSearch: true,
      onProductDownloadComplete: () => navigationService.resetToAuthCheckScreen(),
    },
  });

/**
 * Resolves once the dialog has been requested, not when it is answered, so a later press can ask
 * again.
 */
async function askHowToSearch(subscription: ProductSubscription) {
  const { buttons, settings } = strings;
  // Read afresh, since the row's text dates from when the list was opened.
  const isOfflineNow = await isOffline(subscription);
  const goOnline = {
    text: settings.use_online_search,
    onPress: () => void searchOnline(subscription).catch(appTracker.captureException),
  };
  dialogs.alert(
    subscription.package_name,
    isOfflineNow ? settings.offline_search_active : settings.offline_color_info_desc,
    [
      { text: buttons.cancel, style: 'cancel' },
      ...(isOfflineNow ? [goOnline] : []),
      { text: buttons.download, onPress: () => download(subscription) },
    ],
  );
}

/** Leads to the packages of the account, each of which can be searched on the phone. */
export function OfflineColorInfo() {
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();
  const { offline_color_info, offline_color_info_desc } = strings.settings;

  async function showPackages() {
    // The preferences are read side by side. One that can't be read doesn't spoil the list,
    // because `isOffline` turns the failure into `false`.
    const data = await Promise.all(CurrentUser.sortedSubscriptions().map(toRow));
    navigation.navigate('SingleSelectionSetting', {
      title: offline_color_info,
      footer: offline_color_info_desc,
      data,
      // A package is asked about, never chosen.
      async onPressItem({ id }) {
        // Looked up at the press; a package that has left the account by then is passed over
        // without a question.
        const subscription = CurrentUser.sortedSubscriptions().find((other) => String(other.id) === id);
        // Two quick presses would otherwise put two dialogs on top of each other.
        if (subscription) await oneAtATime(() => askHowToSearch(subscription));
        return false;
      },
    });
  }

  return (
    <Section>
      <SettingsItem
        title={offline_color_info}
        desc={offline_color_info_desc}
        onPress={() => void showPackages()}
      />
    </Section>
  );
}
