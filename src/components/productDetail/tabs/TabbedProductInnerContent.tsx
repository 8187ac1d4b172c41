/*
 * Looks up the component for the active tab in a table and renders it in a box of a minimum
 * height. The entries all take the same color props; some pass them on whole, others hand over
 * only the standard color as wrapper. Scrolling is left to whoever renders this.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import { DudururTabContent } from '@/components/inspirations/DudururTabContent';
import { verticalScale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { ColorCombos } from '../combos/ColorCombos';
import { OrvikColorCombos } from '../combos/OrvikColorCombos';
import { DefaultCoordinatingColorsTab } from '../coordinating/DefaultCoordinatingColorsTab';
import { CoordinatingColorsTab } from '../coordinating/wheel/CoordinatingColorsTab';
import { ProductDetailsTab, type ShownColorProps } from './ProductDetailsTab';
import { ProductVisualizations } from './ProductVisualizations';
import { ProductDetailTabKey } from './tabRoutesOf';

/**
 * Partial because CoordinatingColorsPelmont has no entry. The components are made once with the
 * module: made during a render, they would be new types each time, and React would mount the tab
 * anew.
 */
const contents: Partial<Record<ProductDetailTabKey, ComponentType<ShownColorProps>>> = {
  [ProductDetailTabKey.ProductDetails]: (props) => (
    <View style={styles.details}>
      <ProductDetailsTab {...props} />
    </View>
  ),
  // The spread comes last, but ShownColorProps has no actionsFirst, so true stands.
  [ProductDetailTabKey.Actions]: (props) => <ProductDetailsTab actionsFirst {...props} />,
  [ProductDetailTabKey.Viz]: ProductVisualizations,
  [ProductDetailTabKey.Dudurur]: DudururTabContent,
  [ProductDetailTabKey.CoordinatingColorsDefault]: WheelInScrollView,
  [ProductDetailTabKey.CoordinatingColorsCombos]: ({ standardWrapper }) => (
    <ColorCombos wrapper={standardWrapper} />
  ),
  [ProductDetailTabKey.CoordinatingColorsOrvik]: ({ standardWrapper }) => (
    <OrvikColorCombos wrapper={standardWrapper} />
  ),
  [ProductDetailTabKey.CoordinatingColorsColorZephor]: ({ standardWrapper }) => (
    <DefaultCoordinatingColorsTab wrapper={standardWrapper} />
  ),
};

/**
 * Must stay a function declaration, since the table above refers to it while the module loads,
 * when a const wouldn't be set yet. The wheel gets a fixed height because a scroll view gives its
 * content none to fill: 360 in a window 800 high.
 */
function WheelInScrollView({ standardWrapper }: ShownColorProps) {
  const { height } = useAppDims();
  return (
    <View style={[styles.wheel, { height: 0.45 * height }]}>
      <CoordinatingColorsTab wrapper={standardWrapper} />
    </View>
  );
}

interface TabbedProductInnerContentProps extends ShownColorProps {
  activeKey: ProductDetailTabKey;
}

/** What a tab shows. So high that the color banner stays where it is when another tab is chosen. */
export function TabbedProductInnerContent({ activeKey, ...props }: TabbedProductInnerContentProps) {
  // At a height of 800 the box is at least 520 high, and longer content makes it grow.
  const { height } = useAppDims();
  // Undefined for a key without an entry; the box is then drawn empty.
  const Content = contents[activeKey];
  return (
    <View
      style={{
        width: '100%',
        minHeight: 0.65 * height,
        backgroundColor: themeManager.productGround,
      }}
    >
      {Content && <Content {...props} />}
    </View>
  );
}

const styles = StyleSheet.create({
  details: { paddingTop: verticalScale(12) },
  wheel: { marginTop: verticalScale(6), marginBottom: verticalScale(64) },
});
