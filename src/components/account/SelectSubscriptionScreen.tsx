/*
 * Lists the user's packages in sections, narrows them by the search query and makes the tapped one
 * active. The choice is stored through CurrentUser first; then a handler from the route's params
 * takes over or, without one, navigation starts again at the auth check. Where isNorvette is set,
 * the list also refreshes the profile on focus and on pull, and marks the current package. The
 * sections are computed from the user on each render, so no copy of the packages has to be kept in
 * step.
 */
import { useHeaderHeight } from '@react-navigation/elements';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { RefreshControl, SectionList, StyleSheet, View } from 'react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { Alerts } from '@/app/alerts/Alerts';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import type { Navigator } from '@/navigation/topNavigator';
import { useListSearch } from '@/navigation/useListSearch';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { host } from '@/platform/host';
import { subscriptionsForSectionList } from '@/search/packages/subscriptionsForSectionList';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { PackagePreview } from '@/ui/PackagePreview';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { filterPackages } from './filterPackages';
import { refreshProfile } from './refreshProfile';

/** Goes on in place of the screen's own way, which starts the app anew with the package. */
type HandleSubscriptionSelected = (navigation: Navigator, chosen: ProductSubscription) => void;

/** Lets the user choose the library to work with. */
export function SelectSubscriptionScreen() {
  const user = useCurrentUser();
  const navigation = useNavigation();
  // Undefined when the route is opened without params, as AccountDetail does.
  const handleSelected = useNavigationParam<HandleSubscriptionSelected>('handleSubscriptionSelected');
  const { query, searchField } = useListSearch();
  const [isRefreshing, refresh] = useProfileRefresh();
  const headerHeight = useHeaderHeight();

  // Both callbacks go to a single then, so the alert answers a failed change of package and not an
  // error thrown by the handler or the navigation. After a failure the page stays open and another
  // package can be tapped.
  const choose = (chosen: ProductSubscription) =>
    void CurrentUser.setActiveSubscription(chosen).then(
      () =>
        handleSelected ? handleSelected(navigation, chosen) : navigationService.resetNavTo('AuthCheckScreen'),
      () => Alerts.GeneralError.show(),
    );

  // A changed query gives the list a new key, which mounts it afresh and so starts it at the top.
  // The search field stands outside the list and keeps its focus through this. On ios the header
  // lies over the page, so the padding makes room by hand, and the automatic inset is off to keep
  // that space from being added twice.
  return (
    <OuterWrapper style={{ paddingTop: host.os === 'ios' ? headerHeight : 0 }}>
      {searchField}
      <SectionList
        key={query}
        sections={filterPackages(subscriptionsForSectionList(user), query)}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <PackageRow
            item={item}
            isCurrent={themeManager.isNorvette && item.package_id === user.active_subscription?.package_id}
            onPress={choose}
          />
        )}
        renderSectionHeader={({ section }) => <SectionTitle isPlatform={section.key === 'platform-subs'} />}
        ListEmptyComponent={
          <Text primary medium center style={styles.title}>
            {strings.common.nothing_found}
          </Text>
        }
        stickySectionHeadersEnabled={false}
        keyboardShouldPersistTaps="handled"
        contentInsetAdjustmentBehavior="never"
        contentContainerStyle={styles.list}
        refreshControl={refresh && <RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      />
    </OuterWrapper>
  );
}

/** Where packages are given out by others, the list asks for news when it opens. */
function useProfileRefresh(): [isRefreshing: boolean, refresh?: () => void] {
  const [isRefreshing, setRefreshing] = useState(false);
  // Must keep its identity between renders: useFocusEffect runs again when its callback changes,
  // so a new function per render would start another refresh after each setRefreshing.
  const refresh = useCallback(() => {
    // The check sits inside the callback because the hooks around it have to run in every edition.
    if (!themeManager.isNorvette) return;
    setRefreshing(true);
    // With finally, the spinner stops after a failed refresh as well.
    void refreshProfile().finally(() => setRefreshing(false));
  }, []);
  useFocusEffect(refresh);
  // Without a function the screen passes no RefreshControl, so pulling does nothing in the other
  // editions.
  return [isRefreshing, themeManager.isNorvette ? refresh : undefined];
}

/**
 * The key 'platform-subs' has to match the one given by subscriptionsForSectionList; a section
 * with any other key gets the title for custom packages.
 */
const SectionTitle = ({ isPlatform }: { isPlatform: boolean }) => (
  <Text primary bold textSize={themeProvider.textSizes.massive_plus} style={styles.title}>
    {isPlatform ? strings.products.platform_packages : strings.products.custom_packages}
  </Text>
);

interface PackageRowProps {
  item: ProductSubscription;
  isCurrent: boolean;
  onPress: (item: ProductSubscription) => void;
}

/**
 * The label above the preview marks the active package. The image is left out for the one brand
 * whose id equals colorZephorBrandID.
 */
const PackageRow = ({ item, isCurrent, onPress }: PackageRowProps) => (
  <View style={styles.row}>
    {isCurrent && (
      <Text primary bold medium>
        {strings.user_profile.current_package}
      </Text>
    )}
    <PackagePreview
      packageInfo={item}
      onPress={onPress}
      hideDisclosure
      showImage={item.brand_id !== themeManager.colorZephorBrandID}
    />
  </View>
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: scale(14), paddingBottom: verticalScale(40) },
  title: { marginTop: verticalScale(20), marginBottom: verticalScale(8) },
  row: { gap: verticalScale(4), marginBottom: verticalScale(10) },
});
