/*
 * Shows the filters of the active package and lets the user switch packages on the same page.
 * useSearchFilters holds the selection and its pending changes, and the sections only draw it and
 * call back into it. The opener gets the set in two cases: when the user applies it, which also
 * closes the page, and right after another package's filters have loaded. Themes decide whether
 * packages are chosen through a card or through the categories.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { PAINT_AND_COATINGS_PACKAGE_ID } from '@/account/packageChoice';
import { useProductSubscription } from '@/app/hooks/useProductSubscription';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { type FilterDescriptor, isSameFilter } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { usePageTop } from '@/ui/header/usePageTop';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { PackagePreview } from '@/ui/PackagePreview';
import { Text } from '@/ui/text/Text';
import { FilterButtons } from './FilterButtons';
import { FilterLoadingOverlay } from './FilterLoadingOverlay';
import { FilterSelector } from './FilterSelector';
import type { FilterPageParams } from './filterParams';
import { Categories, CategorySelector } from './packages/CategorySelector';
import { usePackageChoice } from './packages/usePackageChoice';
import { PopularFilters } from './quickAccess/PopularFilters';
import { useQuickAccessFilters } from './quickAccess/useQuickAccessFilters';
import { SearchBar } from './SearchBar';
import { useSearchFilters } from './useSearchFilters';

/**
 * The set the page is opened with. What is drawn later comes from the changes of useSearchFilters.
 */
interface FiltersPageProps extends FilterPageParams {
  filterSet: FilterSet;
}

/**
 * A function and not a constant, so the theme is asked when the page renders, not when the module
 * loads.
 */
const showsPackageCard = () =>
  themeManager.isNorvette || themeManager.isQuilletColor || themeManager.isKelvor;

/**
 * The case of the key doesn't matter: "Brand" and "brand" both match.
 */
const isBrand = ({ k }: FilterDescriptor) => k.toLowerCase() === 'brand';

/** All filters of a search. They change the set of the list that opened the page; "Show Results" searches with it. */
export function BasicFiltersPage({ filterSet: openedWith, onUpdate, hideMoreFilters }: FiltersPageProps) {
  const navigation = useNavigation();
  const subscription = useProductSubscription();
  const { changes, reset, toggle, clearSection, showFiltersOfPackage } = useSearchFilters(openedWith);
  // filterUpdating only lays the overlay over the list, whereas isResetting also takes the list
  // away.
  const { filterSet, selectedFilters, availableFilters, filterUpdating, isResetting } = changes;
  const [searchText, setSearchText] = useState('');
  const hasPackageCard = showsPackageCard();
  // Opens on the categories when the set has no filter keys to offer and no package card is there
  // to choose from. Worked out on the first render only; later the selector and a package change
  // decide.
  const [showCategories, setShowCategories] = useState(
    () => !hasPackageCard && openedWith.availableTranslatedFilterKeys().length === 0,
  );
  const list = useRef<ScrollViewInstance>(null);
  const top = usePageTop();
  // Goes back to the top each time the page gains focus. Without useCallback the effect would run
  // after every render and pull the list up while the user scrolls.
  useFocusEffect(useCallback(() => list.current?.scrollTo({ y: top, animated: false }), [top]));

  // Lets the header call the latest reset without putting it among the dependencies, where a new
  // function per render would set the params again and again.
  const onHeaderClear = useEffectEvent(reset);
  useEffect(() => {
    // While the categories are shown there is no selection on view, so the header gets no clear
    // action.
    const handleClear = showCategories ? undefined : () => onHeaderClear();
    navigation.setParams({ handleClear });
  }, [navigation, showCategories]);

  // Waits for changes still under way, so that a filter tapped just before is not lost. Only then
  // is the set read and handed over, and the page closed.
  async function apply() {
    await changes.waitForPending();
    onUpdate?.(changes.filterSet);
    goBackIfInFront(navigation);
  }

  // Runs after a package has been chosen. Without a loaded set nothing changes; otherwise the
  // search text is emptied, since it was typed for the filters of before, and the filters replace
  // the categories.
  async function showPackage() {
    const loaded = await showFiltersOfPackage();
    if (!loaded) return;
    setSearchText('');
    setShowCategories(false);
    // The opener gets the new set at once, without a press on the apply button, as its old one
    // belongs to another package.
    onUpdate?.(loaded);
  }

  // isPackageLoading hides the old package's filters while the new ones are on their way.
  const { choosePackage, isPackageLoading } = usePackageChoice(showPackage);

  // Number() lets an id that is kept as text match as well. Without a subscription it gives NaN,
  // which equals nothing.
  const hasBrandChips =
    themeManager.isColorZephor && Number(subscription?.package_id) === PAINT_AND_COATINGS_PACKAGE_ID;
  // Brand filters are handed over only for that one package in that one theme; otherwise the list
  // is empty.
  const quickAccess = useQuickAccessFilters(
    undefined,
    hasBrandChips ? filterSet.allFilters.filter(isBrand) : [],
  );

  // The hook's value goes first, and the active subscription of the user stands in when it has
  // none.
  const activePackage = subscription ?? CurrentUser.active_subscription;
  // Stands below all hooks, because React needs the same hooks in the same order on every render.
  if (!activePackage) return null;
  // Only themes with a package card show the text for no filters. In the others FilterSelector is
  // drawn even with an empty list, unless the categories are open.
  const isEmpty = hasPackageCard && availableFilters.length === 0;
  // The content is taken out while a package loads or a reset runs, so nobody taps filters that
  // are about to go. During a single change it stays mounted and keeps its place. The apply button
  // remains in both cases, since apply waits for pending changes.
  return (
    <View style={[styles.page, { backgroundColor: themeProvider.colors.primary.background }]}>
      <AppScrollView ref={list} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {!isPackageLoading && !isResetting && (
          <>
            {(themeManager.isQuilletColor || themeManager.isBrantix) && (
              <SearchBar searchText={searchText} onChangeText={setSearchText} />
            )}
            {!hideMoreFilters &&
              (hasPackageCard ? (
                <PackageCard activePackage={activePackage} onPress={choosePackage} />
              ) : (
                <CategorySelector
                  showCategories={showCategories}
                  onPress={() => setShowCategories((isShown) => !isShown)}
                />
              ))}
            {showCategories && <Categories />}
            {isEmpty && (
              <Text large center color={themeProvider.colors.primary.contentSubtle}>
                {strings.product_search.no_filters_available}
              </Text>
            )}
            {!showCategories && quickAccess.length > 0 && (
              <PopularFilters
                filters={quickAccess}
                isSelected={(filter) => selectedFilters.some(isSameFilter(filter))}
                onPress={(filter) => void toggle(filter)}
              />
            )}
            {!showCategories && !isEmpty && (
              <FilterSelector
                filterSet={filterSet}
                availableFilters={availableFilters}
                selectedFilters={selectedFilters}
                filterUpdating={filterUpdating}
                searchText={searchText}
                onToggleFilter={toggle}
                onClearFiltersForKey={clearSection}
              />
            )}
          </>
        )}
      </AppScrollView>
      <FilterButtons handleApply={() => void apply()} />
      {(isPackageLoading || filterUpdating || isResetting) && <FilterLoadingOverlay />}
    </View>
  );
}

/**
 * The package to show, and the one action that the card and its button share.
 */
interface PackageCardProps {
  activePackage: ProductSubscription;
  onPress: () => void;
}

/**
 * The preview and the extra button of one theme do the same: both start the choice of another
 * package.
 */
const PackageCard = ({ activePackage, onPress }: PackageCardProps) => (
  <View style={styles.card}>
    <SectionHeader
      align="left"
      titlePadding={0}
      title={strings.user_profile.package}
      style={styles.cardTitle}
    />
    <PackagePreview showImage packageInfo={activePackage} onPress={onPress} />
    {themeManager.isNorvette && (
      <SolidButton onPress={onPress}>{strings.user_profile.available_app_packages}</SolidButton>
    )}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: verticalScale(228) },
  card: { gap: verticalScale(10), paddingHorizontal: verticalScale(12), paddingBottom: verticalScale(12) },
  cardTitle: { paddingHorizontal: scale(2) },
});
