/*
 * Builds the page of one colour from a match. ColorDetails first settles which colour of the
 * product is chosen and which match belongs to it, then puts the search result into a context and
 * hands the rest to ChosenColor. There the header and the content below share one scroll offset,
 * one active tab and one handle of the share menu, so that either part can act on the other
 * without knowing it.
 */
import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import { SearchResultProvider } from '@/app/hooks/SearchResultProvider';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { themeManager } from '@/theme/themeManager';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { GenericActionMenu } from './actions/GenericActionMenu';
import { ProductShareActionsMenu } from './actions/ProductShareActionsMenu';
import { BannerLayoutProvider } from './bannerLayout';
import { AnimatedProductHeader } from './header/AnimatedProductHeader';
import type { ColorDetailsProps } from './ProductDetailsContent';
import { BottomContent } from './tabs/BottomContent';
import { TabBar } from './tabs/TabBar';
import { useTabRoutes } from './tabs/useTabRoutes';
import { useDynamicNavHeaderForProductColor } from './useDynamicNavHeaderForProductColor';
import { useShownMatch } from './useShownMatch';
import { useStandardWrapperWithSelectedColor } from './useStandardWrapperWithSelectedColor';

interface ColorPageProps extends ColorDetailsProps {
  /** That led to the page. */
  searchResult?: ProductSearchResult | null;
}

/** The page of a color, whatever holds it. */
export function ColorDetails({ standardWrapper: matchedWrapper, sampleWrapper, ...match }: ColorPageProps) {
  // The wrapper that came in keeps the name matchedWrapper, because choosing another colour yields
  // a different standardWrapper. The rest, the index and its setter, goes down to ChosenColor.
  const { standardWrapper, ...choice } = useStandardWrapperWithSelectedColor(matchedWrapper);
  // Gets both wrappers, the matched one and the one chosen now, so the difference and the search
  // result passed on are those of this hook and not simply the props.
  const { deltaE, searchResult } = useShownMatch({
    ...match,
    matchedWrapper,
    standardWrapper,
    sampleWrapper,
  });
  return (
    <SearchResultProvider searchResult={searchResult}>
      <ChosenColor
        standardWrapper={standardWrapper}
        sampleWrapper={sampleWrapper}
        deltaE={deltaE}
        {...choice}
      />
    </SearchResultProvider>
  );
}

interface ChosenColorProps extends ColorDetailsProps {
  selectedColorIndex: number;
  setSelectedColorIndex(index: number): void;
}

/**
 * A component of its own, so that its hooks and children run below the SearchResultProvider; the
 * share menu reads the result from that context.
 */
function ChosenColor({ selectedColorIndex, setSelectedColorIndex, ...shown }: ChosenColorProps) {
  const { standardWrapper } = shown;
  const { routes, activeRoute, setActiveRoute } = useTabRoutes(shown);
  // The initializer runs once, so the same animated value lives as long as the page. A new one per
  // render would cut the header off from the scrolling.
  const [scrollOffset] = useState(() => new Animated.Value(0));
  useDynamicNavHeaderForProductColor(standardWrapper);
  const [isSharing, setSharing] = useState(false);
  // Filled by ProductShareActionsMenu and called by the other parts, which open the share sheet
  // through it.
  const shareMenuRef = useRef<ShareActionsHandle>(null);
  // A single tab needs no bar. Past this check activeRoute is set, and indexOf finds it by
  // identity, so it has to be one of the objects in routes.
  const tabBar = activeRoute && routes.length > 1 && !themeManager.usePelmontStyleTabbedProductView && (
    <TabBar
      routes={routes}
      selectedIndex={routes.indexOf(activeRoute)}
      onTabPress={(index) => setActiveRoute(routes[index])}
    />
  );
  return (
    <BannerLayoutProvider>
      <OuterWrapper>
        <AnimatedProductHeader
          {...shown}
          shareMenuRef={shareMenuRef}
          animatedValue={scrollOffset}
          selectedColorIndex={selectedColorIndex}
          onColorSelected={setSelectedColorIndex}
          tabBarContent={tabBar}
        />
        <BottomContent
          {...shown}
          shareMenuRef={shareMenuRef}
          routes={routes}
          activeRoute={activeRoute}
          onRouteChanged={setActiveRoute}
          scrollOffset={scrollOffset}
        />
        <GenericActionMenu standardWrapper={standardWrapper} shareMenuRef={shareMenuRef} />
        <ProductShareActionsMenu ref={shareMenuRef} {...shown} onLoading={setSharing} />
        {isSharing && <BusyLayer />}
      </OuterWrapper>
    </BannerLayoutProvider>
  );
}
