import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { useColorSearchContext } from '@/app/hooks/useColorSearchContext';
import { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import { storeActions } from '@/app/state/storeActions';
import { appTracker } from '@/app/tracking/appTracker';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { Product } from '@/color/Product';
import { PaintBrowseGroups } from '@/components/browse/PaintBrowseGroups';
import { useShowMirvoDisclaimers } from '@/components/compare/disclaimers/useShowMirvoDisclaimers';
import { MeasureTabContent } from '@/components/productDetail/measure/MeasureTabContent';
import { ScanAveragingOverlays } from '@/components/scanning/averaging/ScanAveragingOverlays';
import { ScanAveragingSetupControl } from '@/components/scanning/averaging/ScanAveragingSetupControl';
import { useAveragedScans } from '@/components/scanning/averaging/useAveragedScans';
import { DeviceConnectionHints } from '@/components/scanning/DeviceConnectionHints';
import { TriScanButton } from '@/components/scanning/TriScanButton';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { useDeviceButtonScanning } from '@/instrument/useDeviceButtonScanning';
import { useInitialAppLinkURL } from '@/navigation/useInitialAppLinkURL';
import { useColorMatchActive } from '@/search/hooks/useColorMatchActive';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { resultsOf } from '@/search/SearchOutcome';
import { setSearchResults } from '@/search/searchResultCache';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { useHeaderOverPage } from '@/ui/header/useHeaderOverPage';
import { LazyShimmerProvider } from '@/ui/shimmer/LazyShimmerProvider';
import { ColorMatchSearchResults } from './ColorMatchSearchResults';
import { FloatingTabBar } from './FloatingTabBar';
import { useFloatingTabBar } from './floatingTabs';
import { MatchFilterBar } from './MatchFilterBar';
import { NotificationPromptDialog } from './notificationPrompt/NotificationPromptDialog';
import { useSunsetAlert } from './phaseOut/useSunsetAlert';
import { ScanHistoryButton } from './ScanHistoryButton';
import { NpsSurveyDialog } from './survey/NpsSurveyDialog';
import { useHandedOverColor } from './useHandedOverColor';
import { useMatchHeader } from './useMatchHeader';
import { useMatchSearch } from './useMatchSearch';
import { useTextSearch } from './useTextSearch';

const details = () => strings.products.details_section_header;

/** Scans a colour, or takes one or a text, and shows the closest products of each library. */
export function ColorMatchScreen() {
  const navigation = useNavigation();
  const { searchWrapper, setSearchWrapper, activeSearchTab, setActiveSearchTab } = useColorSearchContext();
  const [areHintsDismissed, setHintsDismissed] = useState(false);
  const floatingBar = useFloatingTabBar();
  const headerHeight = useHeaderOverPage();
  const textSearch = useTextSearch();
  const search = useMatchSearch(textSearch.close);
  const { isScanning } = search;
  const { flow, showAveraging, scanSteps } = useAveragedScans(search.scanSteps);
  useInitialAppLinkURL();
  useShowMirvoDisclaimers();
  useSunsetAlert();
  useColorMatchActive();
  useDeviceButtonScanning(scanSteps);
  useMatchHeader(searchWrapper !== null);
  useHandedOverColor(textSearch.close);

  const isTabMissing = floatingBar?.routes.every(({ key }) => key !== activeSearchTab) ?? false;
  useEffect(() => {
    if (isTabMissing) setActiveSearchTab(SearchResultTabKeys.default);
  }, [isTabMissing, setActiveSearchTab]);

  const isMeasuring = activeSearchTab === SearchResultTabKeys.scan;
  if (textSearch.isOpen && !areHintsDismissed) setHintsDismissed(true);
  const showsHints =
    flow.phase === 'setup' &&
    !isScanning &&
    !searchWrapper &&
    !areHintsDismissed &&
    !themeProvider.options.skipScanHint;

  function openProduct(product: Product, params: { productId: string } | { standardWrapper: ColorWrapper }) {
    navigation.navigate('ProductDetail', {
      screen: 'ProductDetailMain',
      params: { ...params, title: details() },
    });
    setTimeout(() => {
      appTracker.productViewed(product);
      storeActions.incrementSessionProductViewCount();
    }, 0);
  }

  function openResult({ productWithSelectedColor: { product } }: ProductSearchResult) {
    setSearchResults(resultsOf(search.outcome) ?? [], searchWrapper);
    openProduct(product, { productId: product.uuid });
  }
  const openPaint = ({ productWithSelectedColor: wrapper }: ProductSearchResult) =>
    openProduct(wrapper.product, { standardWrapper: wrapper });

  function showDetails() {
    const isClosed =
      themeProvider.options.scanDetails?.preventOpeningScanDetailsPage && !CurrentUser.is_developer;
    if (!searchWrapper || isClosed) return;
    if (searchWrapper instanceof PaletteItem) {
      navigation.navigate('PaletteItemDetailModal', {
        screen: 'MainDetailPage',
        params: { paletteItem: searchWrapper },
      });
      return;
    }
    navigation.navigate('ProductDetail', {
      screen: 'ProductDetailMain',
      params: { standardWrapper: searchWrapper, title: details() },
    });
  }

  const hasSideIcons = searchWrapper !== null && !themeManager.hideSideIconsOnTriScanButton;
  const { card } = themeProvider.colors;
  const page = (
    <View style={[styles.page, { backgroundColor: card.underlay ?? card.background }]}>
      {textSearch.searchField}
      {/* Before the results, which never end for a keyboard. */}
      {!textSearch.isOpen && flow.phase === 'setup' && (
        <TriScanButton
          {...scanSteps}
          loading={isScanning}
          leftAccessory={showAveraging && <ScanAveragingSetupControl />}
          handleClear={hasSideIcons ? () => setSearchWrapper(null) : undefined}
          handleDetailPress={hasSideIcons ? showDetails : undefined}
        />
      )}
      {isMeasuring ? (
        <MeasureTabContent
          searchWrapper={searchWrapper}
          isScanning={isScanning}
          floatingBarTopPadding={floatingBar?.topPadding}
        />
      ) : search.showsPaintFamilies ? (
        <PaintBrowseGroups
          filterSet={search.filterSet}
          onProductPress={openPaint}
          topPadding={floatingBar?.topPadding}
          automaticInsets={false}
          renderHeader={(title) => (
            <MatchFilterBar search={search} activeSearchTab={activeSearchTab} title={title} />
          )}
        />
      ) : (
        <ColorMatchSearchResults
          tab={activeSearchTab}
          searchWrapper={searchWrapper}
          search={search}
          isTextSearchOpen={textSearch.isOpen}
          topPadding={textSearch.isOpen ? undefined : floatingBar?.topPadding}
          filterBar={<MatchFilterBar search={search} activeSearchTab={activeSearchTab} />}
          onResultPress={openResult}
          onShowDetails={showDetails}
        />
      )}
      <NpsSurveyDialog />
      <NotificationPromptDialog />
    </View>
  );

  return (
    <View style={styles.page}>
      {floatingBar && !textSearch.isOpen && (
        <FloatingTabBar
          routes={floatingBar.routes}
          activeRoute={activeSearchTab}
          onRouteChange={({ key }) => {
            SessionNavTracker.trackTabPress(key);
            setActiveSearchTab(key);
          }}
        />
      )}
      <DeviceConnectionHints
        {...scanSteps}
        hide={!showsHints}
        loading={isScanning}
        topPadding={floatingBar?.topPadding ?? headerHeight}
        onDismiss={() => setHintsDismissed(true)}
        bottomAction={isMeasuring ? <ScanHistoryButton /> : undefined}
      >
        {themeManager.useShimmerSkeletons ? <LazyShimmerProvider>{page}</LazyShimmerProvider> : page}
      </DeviceConnectionHints>
      <ScanAveragingOverlays flow={flow} scanning={scanSteps} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, width: '100%' } });
