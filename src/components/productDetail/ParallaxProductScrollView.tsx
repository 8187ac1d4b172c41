import { useEffect } from 'react';
import { Animated, type ScrollViewProps } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { useBannerLayout } from './bannerLayout';

interface ParallaxProductScrollViewProps extends ScrollViewProps {
  /** Follows how far the view is scrolled. */
  animatedValue: Animated.Value;
}

/** Scrolls below the color banner, which shrinks with it. */
export function ParallaxProductScrollView({ animatedValue, ...props }: ParallaxProductScrollViewProps) {
  const { expandedHeight } = useBannerLayout();
  useEffect(() => animatedValue.setValue(0), [animatedValue]);
  const isFixed = themeProvider.options.productDetails?.disableParallax;
  return (
    <Animated.ScrollView
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      // Drives a height, which the native side can't animate.
      onScroll={
        isFixed
          ? undefined
          : Animated.event([{ nativeEvent: { contentOffset: { y: animatedValue } } }], {
              useNativeDriver: false,
            })
      }
      style={{ flex: 1, backgroundColor: themeManager.productGround }}
      contentContainerStyle={{ paddingTop: isFixed ? 0 : expandedHeight, paddingBottom: scale(100) }}
      {...props}
    />
  );
}
