import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { SearchResultProvider } from '@/app/hooks/SearchResultProvider';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { themeManager } from '@/theme/themeManager';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { GenericActionMenu } from './actions/GenericActionMenu';
import { ProductShareActionsMenu } from './actions/ProductShareActionsMenu';
import { AnimatedProductHeader } from './header/AnimatedProductHeader';
import { ParallaxProductScrollView } from './ParallaxProductScrollView';
import { type ColorDetailsProps, ProductDetailsContent } from './ProductDetailsContent';
import { useDynamicNavHeaderForProductColor } from './useDynamicNavHeaderForProductColor';
import { useResolvedProduct } from './useResolvedProduct';
import { useStandardWrapperWithSelectedColor } from './useStandardWrapperWithSelectedColor';

/** One product, scan or saved color: named by its id in the current search, or handed over whole. */
export function ProductDetailsScreen() {
  const navigation = useNavigation();
  const { resolved, hasFailed } = useResolvedProduct(useNavigationParam<string>('productId'));
  const givenStandard = useNavigationParam<ColorWrapper>('standardWrapper');
  const givenSample = useNavigationParam<ColorWrapper>('sampleWrapper');
  const givenDelta = useNavigationParam<number>('delta_e');
  const givenResult = useNavigationParam<ProductSearchResult>('searchResult');

  const standardWrapper = resolved?.searchResult.productWithSelectedColor ?? givenStandard;
  const isLost = !standardWrapper && hasFailed;
  useEffect(() => {
    if (isLost) goBackIfInFront(navigation);
  }, [isLost, navigation]);

  if (!standardWrapper) return <PageLoadingView />;
  return (
    <SearchResultProvider searchResult={resolved?.searchResult ?? givenResult}>
      <ColorDetails
        standardWrapper={standardWrapper}
        sampleWrapper={resolved?.sampleWrapper ?? givenSample}
        deltaE={resolved?.searchResult.delta_e ?? givenDelta}
      />
    </SearchResultProvider>
  );
}

function ColorDetails({ standardWrapper: wrapper, ...match }: ColorDetailsProps) {
  const { standardWrapper, selectedColorIndex, setSelectedColorIndex } =
    useStandardWrapperWithSelectedColor(wrapper);
  const [scrollOffset] = useState(() => new Animated.Value(0));
  useDynamicNavHeaderForProductColor(standardWrapper);
  const [isSharing, setSharing] = useState(false);
  const shareMenu = useRef<ShareActionsHandle>(null);
  const shown = { ...match, standardWrapper };
  const actions = (
    <GenericActionMenu showMenuInline standardWrapper={standardWrapper} shareMenuRef={shareMenu} />
  );
  return (
    <OuterWrapper>
      <AnimatedProductHeader
        {...shown}
        animatedValue={scrollOffset}
        selectedColorIndex={selectedColorIndex}
        onColorSelected={setSelectedColorIndex}
      />
      <ParallaxProductScrollView animatedValue={scrollOffset}>
        {themeManager.isColorZephor && actions}
        <ProductDetailsContent {...shown} />
        {!themeManager.isColorZephor && actions}
      </ParallaxProductScrollView>
      <ProductShareActionsMenu ref={shareMenu} {...shown} onLoading={setSharing} />
      {isSharing && <BusyLayer />}
    </OuterWrapper>
  );
}
