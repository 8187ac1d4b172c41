/*
 * Shows product details as folder tabs above one scrolling pane, with the floating buttons beneath
 * it. The caller owns the active tab: a press goes out through onRouteChanged, and the pane
 * changes once a new activeRoute comes in. The contents table decides both which routes get a tab
 * and which component fills the pane. Props that are not about routes are passed on to that
 * component.
 */
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { colorDefs } from '@/theme/colors/pelmontColors';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { PelmontCoordinatingColorsTab } from '../coordinating/PelmontCoordinatingColorsTab';
import { type ColorDetailsProps, ProductDetailsContent } from '../ProductDetailsContent';
import { type ProductDetailTab, ProductDetailTabKey } from '../tabs/tabRoutesOf';
import { useRoomBelowRow } from './FloatingRow';
import { PelmontFloatingButtons } from './PelmontFloatingButtons';

interface PelmontStyleTabbedProductViewProps extends ColorDetailsProps {
  routes: readonly ProductDetailTab[];
  activeRoute?: ProductDetailTab;
  onRouteChanged(route: ProductDetailTab): void;
}

/** The tabs that have a place here. */
const contents: Partial<Record<ProductDetailTabKey, ComponentType<ColorDetailsProps>>> = {
  [ProductDetailTabKey.ProductDetails]: ProductDetailsContent,
  // Adapts the shared props to a component that wants the wrapper alone. As it is created once
  // with the module, React sees the same component on each render and keeps its state.
  [ProductDetailTabKey.CoordinatingColorsPelmont]: ({ standardWrapper }) => (
    <PelmontCoordinatingColorsTab wrapper={standardWrapper} />
  ),
};

/** A folder with two tabs in place of the scrolling page of other editions. */
export function PelmontStyleTabbedProductView({
  routes,
  activeRoute,
  onRouteChanged,
  ...shown
}: PelmontStyleTabbedProductViewProps) {
  // Undefined without an active route or for a key that has no entry in contents, and the pane is
  // then empty. The ScrollView has the key of the route, so another tab starts at its top.
  const Content = activeRoute && contents[activeRoute.key];
  // Ends the pane above the floating row, whose own distance from the bottom comes from the same
  // hook. The margin stays when there is no standardWrapper and so no buttons.
  const marginBottom = floatingButtons + useRoomBelowRow();
  return (
    <View style={styles.desk}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {routes
          .filter(({ key }) => contents[key])
          .map((route) => (
            <FolderTab
              key={route.key}
              title={route.title}
              isActive={route.key === activeRoute?.key}
              onPress={() => onRouteChanged(route)}
            />
          ))}
      </View>
      <View style={[styles.pane, { marginBottom }]}>
        <ScrollView key={activeRoute?.key} contentContainerStyle={styles.content}>
          {Content && <Content {...shown} />}
        </ScrollView>
      </View>
      {shown.standardWrapper && (
        <PelmontFloatingButtons wrapper={shown.standardWrapper} eventName="PelmontProductActions-Save" />
      )}
    </View>
  );
}

interface FolderTabProps {
  title: string;
  isActive: boolean;
  onPress(): void;
}

/**
 * The active style comes last in the list, so its height and background win over those of the
 * plain tab.
 */
const FolderTab = ({ title, isActive, onPress }: FolderTabProps) => (
  <TouchableOpacity
    accessibilityRole="tab"
    aria-selected={isActive}
    activeOpacity={0.7}
    onPress={onPress}
    style={[styles.tab, isActive && styles.active]}
  >
    <Text large center color={isActive ? themeProvider.colors.primary.content : colorDefs.white}>
      {title}
    </Text>
  </TouchableOpacity>
);

/**
 * The row of tabs keeps this height, so the extra 1 of the active tab reaches over the pane
 * instead of moving it down.
 */
const tabHeight = scale(40);
/**
 * A fixed allowance, not measured: if the buttons grow taller, it has to grow with them.
 */
const floatingButtons = verticalScale(46) + scale(16);
/**
 * Spread first in both styles, so that a tab can still drop its lower edge afterwards.
 */
const border = { borderColor: colorDefs.grey, borderWidth: 1 };

const styles = StyleSheet.create({
  desk: {
    flex: 1,
    backgroundColor: colorDefs.lightGrey,
    paddingHorizontal: scale(8),
    paddingTop: scale(8),
  },
  // The active tab covers the border of the pane, as if they were one sheet.
  tabs: { flexDirection: 'row', gap: scale(8), height: tabHeight, zIndex: 1 },
  tab: {
    ...border,
    flex: 1,
    height: tabHeight,
    justifyContent: 'center',
    borderBottomWidth: 0,
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    backgroundColor: colorDefs.grey,
  },
  active: { height: tabHeight + 1, backgroundColor: colorDefs.white },
  pane: {
    ...border,
    flex: 1,
    overflow: 'hidden',
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    backgroundColor: colorDefs.white,
  },
  content: { paddingBottom: scale(30) },
});
