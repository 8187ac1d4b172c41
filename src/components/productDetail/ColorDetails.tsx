import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import { themeManager } from '@/theme/themeManager';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { GenericActionMenu } from './actions/GenericActionMenu';
import { ProductShareActionsMenu } from './actions/ProductShareActionsMenu';
import { AnimatedProductHeader } from './header/AnimatedProductHeader';
import type { ColorDetailsProps } from './ProductDetailsContent';
import { BottomContent } from './tabs/BottomContent';
import { TabBar } from './tabs/TabBar';
import { useTabRoutes } from './tabs/useTabRoutes';
import { useDynamicNavHeaderForProductColor } from './useDynamicNavHeaderForProductColor';
import { useStandardWrapperWithSelectedColor } from './useStandardWrapperWithSelectedColor';

/** The page of a color, whatever holds it. */
export function ColorDetails({ standardWrapper: wrapper, ...match }: ColorDetailsProps) {
  const { standardWrapper, selectedColorIndex, setSelectedColorIndex } =
    useStandardWrapperWithSelectedColor(wrapper);
  const shown = { ...match, standardWrapper };
  const { routes, activeRoute, setActiveRoute } = useTabRoutes(shown);
  const { width } = useAppDims();
  const [scrollOffset] = useState(() => new Animated.Value(0));
  useDynamicNavHeaderForProductColor(standardWrapper);
  const [isSharing, setSharing] = useState(false);
  const shareMenuRef = useRef<ShareActionsHandle>(null);
  const tabBar = activeRoute && routes.length > 1 && !themeManager.usePelmontStyleTabbedProductView && (
    <TabBar
      routes={routes}
      selectedIndex={routes.indexOf(activeRoute)}
      onTabPress={(index) => setActiveRoute(routes[index])}
      width={width}
    />
  );
  return (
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
  );
}
