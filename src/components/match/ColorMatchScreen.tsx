/*
 * Puts the match page together from the shared color and tab, the text search, the product search
 * and the averaging flow. The scan steps of `useMatchSearch` pass through `useAveragedScans` and
 * then serve the scan button, the device's button, the connection hints and the averaging overlays
 * alike. Whether a color is set has a say in the hints, in the side icons and, without a floating
 * bar, in when a tab ends.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useColorSearchContext } from '@/app/hooks/useColorSearchContext';
import { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { useShowMirvoDisclaimers } from '@/components/compare/disclaimers/useShowMirvoDisclaimers';
import { ScanAveragingOverlays } from '@/components/scanning/averaging/ScanAveragingOverlays';
import { ScanAveragingSetupControl } from '@/components/scanning/averaging/ScanAveragingSetupControl';
import { useAveragedScans } from '@/components/scanning/averaging/useAveragedScans';
import { DeviceConnectionHints } from '@/components/scanning/DeviceConnectionHints';
import { TriScanButton } from '@/components/scanning/TriScanButton';
import { useDeviceButtonScanning } from '@/instrument/useDeviceButtonScanning';
import { useInitialAppLinkURL } from '@/navigation/useInitialAppLinkURL';
import { useColorMatchActive } from '@/search/hooks/useColorMatchActive';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { useHeaderOverPage } from '@/ui/header/useHeaderOverPage';
import { LazyShimmerProvider } from '@/ui/shimmer/LazyShimmerProvider';
import { FloatingTabBar } from './FloatingTabBar';
import { useFloatingTabBar } from './floatingTabs';
import { MatchContent } from './MatchContent';
import { NotificationPromptDialog } from './notificationPrompt/NotificationPromptDialog';
import { useSunsetAlert } from './phaseOut/useSunsetAlert';
import { ScanHistoryButton } from './ScanHistoryButton';
import { NpsSurveyDialog } from './survey/NpsSurveyDialog';
import { useDetailPages } from './useDetailPages';
import { useHandedOverColor } from './useHandedOverColor';
import { useMatchHeader } from './useMatchHeader';
import { useMatchSearch } from './useMatchSearch';
import { useTextSearch } from './useTextSearch';

/** Scans a colour, or takes one or a text, and shows the closest products of each library. */
export function ColorMatchScreen() {
  const { searchWrapper, setSearchWrapper, activeSearchTab, setActiveSearchTab } = useColorSearchContext();
  const [areHintsDismissed, setHintsDismissed] = useState(false);
  const floatingBar = useFloatingTabBar();
  // Pads the top of the hints only where there is no floating bar to give its own padding.
  const headerHeight = useHeaderOverPage();
  const textSearch = useTextSearch();
  // The order of these hooks counts: the search needs `textSearch.close`, the detail pages need
  // the search, and the averaging wraps the search's scan steps.
  const search = useMatchSearch(textSearch.close);
  const { isScanning } = search;
  const { showDetails } = useDetailPages(search);
  // From here on only the wrapped steps may be handed to whatever starts a scan; the plain
  // `search.scanSteps` would go past the averaging flow.
  const { flow, showAveraging, scanSteps } = useAveragedScans(search.scanSteps);
  useInitialAppLinkURL();
  useShowMirvoDisclaimers();
  useSunsetAlert();
  useColorMatchActive();
  useDeviceButtonScanning(scanSteps);
  useMatchHeader(searchWrapper !== null);
  useHandedOverColor(textSearch.close);

  // Without a bar nobody could leave a tab, so it ends with the colour that has opened it.
  const isTabOver = floatingBar
    ? floatingBar.routes.every(({ key }) => key !== activeSearchTab)
    : !searchWrapper && activeSearchTab !== SearchResultTabKeys.default;
  // With a floating bar a tab is over once its key is missing from the bar's routes; without one,
  // when the color is cleared. The tab is shared through the context, so it is reset after the
  // render and not during it.
  useEffect(() => {
    if (isTabOver) setActiveSearchTab(SearchResultTabKeys.default);
  }, [isTabOver, setActiveSearchTab]);

  // React allows a component to set its own state while rendering, as long as a condition stops
  // the repetition; `!areHintsDismissed` does that here. The hints thus stay away after the text
  // search has closed again.
  if (textSearch.isOpen && !areHintsDismissed) setHintsDismissed(true);
  const showsHints =
    flow.phase === 'setup' &&
    !isScanning &&
    !searchWrapper &&
    !areHintsDismissed &&
    !themeProvider.options.skipScanHint;

  // Both icons act on a color that is there: one clears it, the other opens its details. Otherwise
  // their handlers are left undefined.
  const hasSideIcons = searchWrapper !== null && !themeManager.hideSideIconsOnTriScanButton;
  const { card } = themeProvider.colors;
  // Kept in a constant because it is placed either inside the shimmer provider or directly. The
  // scan button is part of it only in the setup phase and without an open text search, so scanning
  // from the page itself pauses while the averaging flow is in another phase.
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
      <MatchContent
        search={search}
        isTextSearchOpen={textSearch.isOpen}
        topPadding={floatingBar?.topPadding}
      />
      <NpsSurveyDialog />
      <NotificationPromptDialog />
    </View>
  );

  // The floating bar lies over the page and takes no room in the layout, so the content below has
  // to be given `topPadding`. While a text search is open the bar is not drawn, but its padding
  // still applies.
  return (
    <View style={styles.page}>
      {floatingBar && !textSearch.isOpen && (
        <FloatingTabBar
          routes={floatingBar.routes}
          activeRoute={activeSearchTab}
          onRouteChange={({ key }) => {
            // Tracked here and not where the tab is set back, so the automatic return to the
            // default tab does not count as a press.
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
        bottomAction={activeSearchTab === SearchResultTabKeys.scan ? <ScanHistoryButton /> : undefined}
      >
        {themeManager.useShimmerSkeletons ? <LazyShimmerProvider>{page}</LazyShimmerProvider> : page}
      </DeviceConnectionHints>
      <ScanAveragingOverlays flow={flow} scanning={scanSteps} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, width: '100%' } });
