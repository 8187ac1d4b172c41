/*
 * Loads a brand selector, then lets the user pick brands or switch to a whole package instead.
 * BrandSelectionScreen decides between loading, failure and the list, and BrandSelection holds the
 * choice once a selector exists. The choice leaves the screen in one of two ways:
 * finalizeBrandSelections stores the chosen brands, or a package is activated after the popular
 * brands have been stored. After a failed load the user can retry or go on without brands.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { postponeColorZephorBrands, setColorZephorSelectedBrands } from '@/app/settings/selectedBrands';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { ColorZephorBrandSelector } from '@/search/brands/ColorZephorBrandSelector';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { PackagePreview } from '@/ui/PackagePreview';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { CategorySection, showsPackagePicture } from '../packages/CategorySelector';
import { activatePackage, categoryPackages } from '../packages/categoryPackages';
import { BrandItem } from './BrandItem';

/** Asks for the brands again whenever `attempt` changes. */
function useBrandSelector(attempt: number) {
  const [selector, setSelector] = useState<ColorZephorBrandSelector>();
  // Holds the number of the attempt that failed instead of a flag, so a retry clears the failure
  // by itself: after attempt 0 fails, raising attempt to 1 makes the two differ and the loading
  // view returns in the same render.
  const [failedAttempt, setFailedAttempt] = useState<number>();
  useEffect(() => {
    // Belongs to one run of the effect. Once the attempt changes or the screen goes away, a late
    // answer of that run is ignored, so it can't overwrite the state of a newer one.
    let isOutdated = false;
    ColorZephorBrandSelector.buildBrandSelector().then(
      (built) => isOutdated || setSelector(built),
      () => isOutdated || setFailedAttempt(attempt),
    );
    return () => {
      isOutdated = true;
    };
  }, [attempt]);
  return { selector, hasFailed: failedAttempt === attempt };
}

/**
 * The way out when the brands can't be loaded: the question is postponed before the navigation
 * starts over at the auth check.
 */
function goOnWithoutBrands() {
  postponeColorZephorBrands();
  navigationService.resetToAuthCheckScreen();
}

/** Before the first match the user chooses the paint brands that matter; the popular ones are chosen beforehand. */
export function BrandSelectionScreen() {
  const [attempt, setAttempt] = useState(0);
  const { selector, hasFailed } = useBrandSelector(attempt);
  // A selector wins over a failure, and the loading view stands for neither having come yet.
  if (selector) return <BrandSelection selector={selector} />;
  if (!hasFailed) return <PageLoadingView />;
  return (
    <OuterWrapper withHeaderInset style={styles.failure}>
      <Text primary large center>
        {strings.errors.try_again_contact_support}
      </Text>
      <FloatingActionBar
        noTabBar
        buttons={[
          { label: strings.common.continue, onPress: goOnWithoutBrands },
          { label: strings.buttons.retry, onPress: () => setAttempt(attempt + 1) },
        ]}
      />
    </OuterWrapper>
  );
}

function BrandSelection({ selector }: { selector: ColorZephorBrandSelector }) {
  const navigation = useNavigation();
  // Computed once and kept for the life of the component. Popular brands come first and rows hold
  // their places while the user toggles them.
  const [{ popular, all }] = useState(() => ({
    popular: selector.popularBrands,
    all: [...selector.popularBrands, ...selector.unpopularBrands],
  }));
  // Starts as the same array as popular. toggle builds new arrays and must not change this one in
  // place, because choosePackage still needs the popular brands as they were.
  const [chosen, setChosen] = useState(popular);
  const [showCategories, setShowCategories] = useState(false);

  const finish = () => {
    // What could not be stored is asked for again at the next start.
    selector.finalizeBrandSelections(chosen).catch(() => {});
  };
  // The header's check does the same as the button at the bottom. The event function reads the
  // latest chosen brands, though the parameter is set again only when navigation changes.
  const onHeaderCheck = useEffectEvent(finish);
  useEffect(() => navigation.setParams({ handleDone: () => onHeaderCheck() }), [navigation]);

  // A brand taken away and chosen again moves to the end of chosen; the order on the screen
  // follows all and is not affected.
  const toggle = (brand: string) =>
    setChosen(chosen.includes(brand) ? chosen.filter((name) => name !== brand) : [...chosen, brand]);

  function choosePackage(subscription: ProductSubscription) {
    // This package is the one whose brands are chosen here, so pressing it closes the categories
    // and returns to the brand list with the choice intact. The name is compared without outer
    // spaces or case.
    if (subscription.package_name.trim().toLowerCase() === 'paint and coatings') {
      setShowCategories(false);
      return;
    }
    // Another package makes the user's own choice of brands moot, so the popular ones are stored
    // in its place. Activation waits for that; if storing fails, the package is not activated and
    // the screen stays, so the user can press again.
    setColorZephorSelectedBrands(popular).then(
      () => activatePackage(subscription, navigationService.resetToAuthCheckScreen),
      () => {},
    );
  }

  // With the categories open the list gets no rows, and the packages are drawn within its header,
  // so both views scroll in the same list. extraData names the choice because data remains the
  // same array when a brand is toggled.
  return (
    <OuterWrapper withHeaderInset>
      <FlatList
        data={showCategories ? [] : all}
        extraData={chosen}
        keyExtractor={(brand) => brand}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <>
            <HelpText />
            <CategorySection
              showCategories={showCategories}
              onPress={() => setShowCategories((isShown) => !isShown)}
            />
            {showCategories ? (
              <Packages onPress={choosePackage} />
            ) : (
              <BrandSectionHeader
                title={strings.helpers.selectedBrands(chosen.length, selector.allBrands.length)}
                hint={strings.products.tap_to_deselect}
              />
            )}
          </>
        }
        renderItem={({ item }) => (
          <BrandItem brandName={item} isSelected={chosen.includes(item)} onPress={() => toggle(item)} />
        )}
      />
      <FloatingActionBar noTabBar buttons={[{ label: strings.common.continue, onPress: finish }]} />
    </OuterWrapper>
  );
}

/**
 * A component of its own, so that the user is read by a hook just while the categories are open.
 */
const Packages = ({ onPress }: { onPress: (subscription: ProductSubscription) => void }) => (
  <View style={styles.packages}>
    {categoryPackages(useCurrentUser()).map((subscription) => (
      <PackagePreview
        key={subscription.package_id}
        hideDisclosure
        packageInfo={subscription}
        showImage={showsPackagePicture(subscription)}
        onPress={onPress}
      />
    ))}
  </View>
);

const HelpText = () => (
  <View style={[styles.help, { borderBottomColor: themeProvider.colors.lightBackground.border }]}>
    <Text textSize={themeProvider.textSizes.small} color={themeProvider.colors.primary.contentSubtle}>
      {strings.onboarding.selecting_brands}
    </Text>
  </View>
);

/**
 * The title carries the numbers of chosen and of all brands, so it changes with every toggle.
 * Title and hint share a line and wrap when it gets too narrow.
 */
const BrandSectionHeader = ({ title, hint }: { title: string; hint: string }) => (
  <View style={styles.sectionHeader}>
    <Text primary medium fontWeight="600">
      {title}
    </Text>
    <Text textSize={themeProvider.textSizes.small} color={themeProvider.colors.primary.contentSubtle}>
      {hint}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  failure: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: scale(32) },
  list: { paddingBottom: verticalScale(120) },
  packages: { gap: verticalScale(10), paddingHorizontal: scale(12) },
  help: { paddingHorizontal: scale(12), paddingVertical: verticalScale(10), borderBottomWidth: 1 },
  sectionHeader: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    gap: scale(6),
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(8),
  },
});
