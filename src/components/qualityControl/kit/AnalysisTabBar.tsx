import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import type { TabViewBarProps } from '@/ui/tabs/CustomTabView';
import { Text } from '@/ui/text/Text';
import { useRowFollowing } from '@/ui/useRowFollowing';

const slideMs = 200;
const pillHeight = verticalScale(36);
const gap = scale(8);
const sideSpace = scale(18);

/** Tabs as pills, with a shape that slides behind the chosen one. */
export function AnalysisTabBar({ routes, selectedKey, onTabPress }: TabViewBarProps) {
  const { rowProps, onItemLayout, place } = useRowFollowing({
    keys: routes.map(({ key }) => key),
    activeKey: selectedKey,
    start: sideSpace,
    gap,
  });
  const { primary, navigation } = themeProvider.colors;
  return (
    <View style={{ height: verticalScale(52), backgroundColor: primary.background }}>
      <ScrollView
        {...rowProps}
        horizontal
        showsHorizontalScrollIndicator={false}
        accessibilityRole="tablist"
        contentContainerStyle={styles.pills}
      >
        <Indicator place={place} color={primary.content} />
        {routes.map(({ key, title }) => {
          const isActive = key === selectedKey;
          return (
            <Pressable
              key={key}
              accessibilityRole="tab"
              aria-selected={isActive}
              hitSlop={{ top: verticalScale(8), bottom: verticalScale(8) }}
              onPress={() => onTabPress(key)}
              onLayout={onItemLayout(key)}
              style={[styles.pill, !isActive && { backgroundColor: navigation.background }]}
            >
              <Text medium fontWeight="600" color={isActive ? navigation.background : primary.content}>
                {title}
              </Text>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/** Stands in its place at once when that is first known, and slides from then on. */
function Indicator({ place, color }: { place?: { x: number; width: number }; color: string }) {
  const [drawn] = useState(() => ({ left: new Animated.Value(0), width: new Animated.Value(0) }));
  const isPlaced = useRef(false);
  const { x, width } = place ?? {};
  useEffect(() => {
    if (x === undefined || width === undefined) return;
    if (!isPlaced.current) {
      isPlaced.current = true;
      drawn.left.setValue(x);
      drawn.width.setValue(width);
      return;
    }
    // A width can't be animated on the native side.
    const move = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: slideMs, useNativeDriver: false });
    const slide = Animated.parallel([move(drawn.left, x), move(drawn.width, width)]);
    slide.start();
    return () => slide.stop();
  }, [drawn, x, width]);
  return <Animated.View style={[styles.indicator, drawn, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  pills: { alignItems: 'center', gap, paddingHorizontal: sideSpace, flexGrow: 1 },
  pill: { height: pillHeight, justifyContent: 'center', paddingHorizontal: scale(14), borderRadius: 18 },
  indicator: {
    position: 'absolute',
    top: verticalScale(8),
    height: pillHeight,
    borderRadius: 18,
  },
});
