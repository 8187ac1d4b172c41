/*
 * Paints the banner of a product page in the color of the product, in one of two layouts that a
 * theme option chooses between. The collapsing one lies over the details and derives its height
 * from the scroll position and from measured parts; the fixed one stands in the normal flow and
 * ignores the scroll. Both hold the same header, the actions if there is a standard, and the tab
 * content if there is some.
 */
import type { ReactNode, RefObject } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import { useProductColor } from '@/app/hooks/useProductColor';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { useHeaderOverPage } from '@/ui/header/useHeaderOverPage';
import { useBannerLayout } from '../bannerLayout';
import { ProductHeader, type ProductHeaderProps } from './ProductHeader';
import { TopBannerActions } from './TopBannerActions';

interface AnimatedProductHeaderProps
  extends Pick<
    ProductHeaderProps,
    'standardWrapper' | 'sampleWrapper' | 'selectedColorIndex' | 'onColorSelected' | 'deltaE'
  > {
  /** How far the details below have been scrolled. */
  animatedValue: Animated.Value;
  /**
   * Lies along the lower edge inside the collapsing banner, but in a strip of fixed height below
   * the fixed one.
   */
  tabBarContent?: ReactNode;
  /**
   * Handed on to TopBannerActions, which opens the share menu through it.
   */
  shareMenuRef?: RefObject<ShareActionsHandle | null>;
}

/** The colour banner of a page. It gives way while the details are scrolled, where the edition lets it. */
export const AnimatedProductHeader = (props: AnimatedProductHeaderProps) =>
  themeProvider.options.productDetails?.disableParallax ? (
    <FixedHeader {...props} />
  ) : (
    <Collapsing {...props} />
  );

/** Pulled down, the banner grows by so much at most. */
const stretch = 800;

/**
 * The rest of the props goes to ProductHeader unchanged. As the height is an animated value,
 * scrolling moves the banner without a new render of this component.
 */
function Collapsing({ animatedValue, tabBarContent, shareMenuRef, ...header }: AnimatedProductHeaderProps) {
  const { hex } = useProductColor(header.standardWrapper);
  // What remains in layout includes the two callbacks that measure the header and the tab strip
  // below.
  const { contentHeight, stripHeight, expandedHeight, isCrowded, ...layout } = useBannerLayout();
  const headerOverPage = useHeaderOverPage();
  // Where it leaves the details no room it scrolls away, but for the tabs.
  const least = isCrowded ? headerOverPage + stripHeight : contentHeight;
  // Unmeasured, it keeps its full height. An input range must rise.
  const collapsed = contentHeight ? Math.min(least, expandedHeight - 1) : expandedHeight - 1;
  // One point of scroll takes one point of height. With expandedHeight 300 and collapsed 120, a
  // scroll of 0 gives 300, 180 gives 120 and -100 gives 400. Clamping holds the height at 120
  // beyond 180 and at 1100 below -800. As collapsed is at most expandedHeight - 1, the input range
  // ends at 1 or more.
  const height = animatedValue.interpolate({
    inputRange: [-stretch, expandedHeight - collapsed],
    outputRange: [expandedHeight + stretch, collapsed],
    extrapolate: 'clamp',
  });
  // When crowded, the content is aligned to the lower end, so a shrinking banner cuts it off at
  // the top, while the strip keeps its place at the bottom edge.
  return (
    <Animated.View style={[styles.over, isCrowded && styles.crowded, { height, backgroundColor: hex }]}>
      <View
        onLayout={layout.onHeaderLayout}
        style={{ paddingTop: headerOverPage, marginBottom: stripHeight }}
      >
        <ProductHeader {...header} />
      </View>
      {header.standardWrapper && (
        <TopBannerActions
          wrapper={header.standardWrapper}
          shareMenuRef={shareMenuRef}
          containerStyle={{ bottom: stripHeight + verticalScale(16) }}
        />
      )}
      {tabBarContent && (
        <View onLayout={layout.onStripLayout} style={styles.strip}>
          {tabBarContent}
        </View>
      )}
    </Animated.View>
  );
}

/**
 * animatedValue is taken out of the props here so that it does not reach ProductHeader with the
 * rest.
 */
function FixedHeader({
  tabBarContent,
  shareMenuRef,
  animatedValue: _scroll,
  ...header
}: AnimatedProductHeaderProps) {
  const { hex } = useProductColor(header.standardWrapper);
  const { height } = useAppDims();
  // Only a minimum: a header that needs more room makes the banner higher. For Pelmont an app
  // height of 800 gives 200.
  const minHeight = themeManager.isPelmont ? 0.25 * height : scale(190);
  // Where the page header takes no height, the fallback keeps the text off the upper edge.
  const paddingTop = useHeaderOverPage() || verticalScale(24);
  return (
    <>
      <View style={[styles.fixed, { minHeight, paddingTop, backgroundColor: hex }]}>
        <ProductHeader {...header} />
        {header.standardWrapper && (
          <TopBannerActions
            wrapper={header.standardWrapper}
            shareMenuRef={shareMenuRef}
            containerStyle={styles.belowText}
          />
        )}
      </View>
      {tabBarContent && <View style={styles.fixedStrip}>{tabBarContent}</View>}
    </>
  );
}

/**
 * The absolute position and zIndex of over lay the banner upon the details, which therefore get no
 * room from it in the layout. Its hidden overflow cuts what no longer fits as the height shrinks.
 */
const styles = StyleSheet.create({
  over: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  crowded: { justifyContent: 'flex-end' },
  strip: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  fixed: { width: '100%' },
  belowText: { marginTop: 'auto', paddingBottom: verticalScale(12) },
  fixedStrip: { width: '100%', height: verticalScale(38) },
});
