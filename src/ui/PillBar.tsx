/*
 * Lays out a row of pills with room for extra content before and after them. Each pill reports its
 * layout to useRowFollowing, whose props drive the scroll view, and a press hands the route to the
 * caller. The bar holds no selection itself: activeRoute must change for another pill to light up.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PillButton, type PillRoute } from './PillButton';
import { useRowFollowing } from './useRowFollowing';

interface PillBarProps<Route extends PillRoute> {
  routes?: readonly Route[];
  /** Key of the selected pill. */
  activeRoute?: string;
  onRouteChange?: (route: Route) => void;
  leading?: ReactNode;
  trailing?: ReactNode;
  /** Keeps `trailing` at the edge instead of behind the last pill. */
  trailingFloatRight?: boolean;
  applyTopInset?: boolean;
}

/**
 * Goes into both the pills' style and useRowFollowing, so the hook reckons with the gap that is
 * drawn.
 */
const gap = scale(4);

/**
 * Also the fixed height of the row, so getPillBarHeight agrees with the drawn bar, whose row has a
 * margin of verticalScale(2) below it.
 */
export const PILL_BAR_CONTENT_HEIGHT = verticalScale(44);

/** What content under a floating bar leaves free. */
export const getPillBarHeight = (topInset: number): number =>
  topInset + PILL_BAR_CONTENT_HEIGHT + verticalScale(2);

/** Tabs as a row of pills, which scrolls to the selected one when it is too long. */
export function PillBar<Route extends PillRoute>({
  routes,
  activeRoute,
  onRouteChange,
  leading,
  trailing,
  trailingFloatRight = false,
  applyTopInset = true,
}: PillBarProps<Route>) {
  const { top } = useSafeAreaInsets();
  // Hooks must run on every render, so this stands before the early return and takes an empty list
  // when there are no routes.
  const { rowProps, onItemLayout } = useRowFollowing({
    keys: routes?.map(({ key }) => key) ?? [],
    activeKey: activeRoute,
    gap,
  });
  // Without routes the leading and trailing content is left out too.
  if (!routes?.length) return null;
  // DD is the alpha, 221 of 255 or about 87 percent; appending it needs a background written as a
  // six-digit hex color.
  const backgroundColor = `${themeProvider.colors.primary.background}DD`;
  return (
    <View style={{ backgroundColor, paddingTop: applyTopInset ? top : 0 }}>
      <View style={styles.row}>
        {leading}
        <ScrollView
          {...rowProps}
          accessibilityRole="tablist"
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.pills}
        >
          {routes.map((route) => (
            <PillButton
              key={route.key}
              route={route}
              isActive={route.key === activeRoute}
              onPress={() => onRouteChange?.(route)}
              onLayout={onItemLayout(route.key)}
            />
          ))}
          {!trailingFloatRight && trailing}
        </ScrollView>
        {trailingFloatRight && trailing}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: PILL_BAR_CONTENT_HEIGHT,
    paddingHorizontal: scale(10),
    marginBottom: verticalScale(2),
  },
  pills: { alignItems: 'center', gap, flexGrow: 1 },
});
