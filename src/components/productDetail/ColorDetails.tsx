import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import { themeManager } from '@/theme/themeManager';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { GenericActionMenu } from './actions/GenericActionMenu';
import { ProductShareActionsMenu } from './actions/ProductShareActionsMenu';
import { AnimatedProductHeader } from './header/AnimatedProductHeader';
import { ParallaxProductScrollView } from './ParallaxProductScrollView';
import { type ColorDetailsProps, ProductDetailsContent } from './ProductDetailsContent';
import { useDynamicNavHeaderForProductColor } from './useDynamicNavHeaderForProductColor';
import { useStandardWrapperWithSelectedColor } from './useStandardWrapperWithSelectedColor';

/** The page of a color, whatever holds it. */
export function ColorDetails({ standardWrapper: wrapper, ...match }: ColorDetailsProps) {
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
