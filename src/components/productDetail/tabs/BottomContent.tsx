/*
 * Chooses the layout below the banner. One theme flag hands everything to
 * PelmontStyleTabbedProductView; otherwise the content is that of the active tab, or the plain
 * details when there is no active route. Most of it sits in a parallax view that shares
 * scrollOffset with the caller, while a tab with disableScrollView gets an ordinary ScrollView.
 */
import { type ReactNode, useEffect } from 'react';
import { type Animated, ScrollView } from 'react-native';
import { themeManager } from '@/theme/themeManager';
import { useBannerLayout } from '../bannerLayout';
import { ParallaxProductScrollView } from '../ParallaxProductScrollView';
import { PelmontStyleTabbedProductView } from '../pelmont/PelmontStyleTabbedProductView';
import { ProductDetailsTab, type ShownColorProps } from './ProductDetailsTab';
import { TabbedProductInnerContent } from './TabbedProductInnerContent';
import type { ProductDetailTab } from './tabRoutesOf';

interface BottomContentProps extends ShownColorProps {
  routes: readonly ProductDetailTab[];
  /** None where the details are the whole page. */
  activeRoute?: ProductDetailTab;
  onRouteChanged(route: ProductDetailTab): void;
  scrollOffset: Animated.Value;
}

/** All below the banner of a color. */
export function BottomContent({
  routes,
  activeRoute,
  onRouteChanged,
  scrollOffset,
  ...shown
}: BottomContentProps) {
  if (themeManager.usePelmontStyleTabbedProductView) {
    return (
      <PelmontStyleTabbedProductView
        {...shown}
        routes={routes}
        activeRoute={activeRoute}
        onRouteChanged={onRouteChanged}
      />
    );
  }
  const content = activeRoute ? (
    <TabbedProductInnerContent {...shown} activeKey={activeRoute.key} />
  ) : (
    <ProductDetailsTab {...shown} />
  );
  // Without an active route the flag is undefined, so the plain details take the parallax view
  // too.
  return activeRoute?.disableScrollView ? (
    <BelowRestingBanner scrollOffset={scrollOffset}>{content}</BelowRestingBanner>
  ) : (
    // Each tab begins at its top.
    <ParallaxProductScrollView key={activeRoute?.key} animatedValue={scrollOffset}>
      {content}
    </ParallaxProductScrollView>
  );
}

interface BelowRestingBannerProps {
  scrollOffset: Animated.Value;
  children: ReactNode;
}

/**
 * This ScrollView doesn't report to scrollOffset, so the value left by the tab before would stay.
 * The effect sets it to 0 once mounted, and the top margin leaves room for the banner at its full
 * height.
 */
function BelowRestingBanner({ scrollOffset, children }: BelowRestingBannerProps) {
  const { expandedHeight } = useBannerLayout();
  useEffect(() => scrollOffset.setValue(0), [scrollOffset]);
  return <ScrollView style={{ flex: 1, marginTop: expandedHeight }}>{children}</ScrollView>;
}
