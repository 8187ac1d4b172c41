import { useEffect, useState } from 'react';
import { Animated, Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icons } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { UncutText } from '@/ui/text/UncutText';
import type { TabRoute } from './TabRoute';

interface TabBarProps {
  routes: readonly TabRoute[];
  selectedIndex: number;
  onTabPress(index: number): void;
  width: number;
}

const indicatorMs = 200;

/** Null where each tab is as wide as its title. */
function fixedTabWidth(barWidth: number, tabCount: number): number | null {
  const { isPelmont, isColorZephor, isBrantix } = themeManager;
  if (isPelmont) return 0.33 * barWidth;
  return isColorZephor || isBrantix ? barWidth / Math.max(tabCount, 1) : null;
}

function barColors() {
  const { primary, navigation, selectedContent } = themeProvider.colors;
  const { isPelmont, isColorZephor, isBrantix } = themeManager;
  return {
    ground: (isColorZephor || isBrantix ? primary : navigation).background,
    indicator: isColorZephor ? selectedContent.content : isPelmont ? '#E17000' : navigation.contentImportant,
  };
}

/** Titles of tabs, with a line that slides below the selected one. */
export function TabBar({ routes, selectedIndex, onTabPress, width }: TabBarProps) {
  const tabWidth = fixedTabWidth(width, routes.length);
  const [measured, setMeasured] = useState<Partial<Record<string, number>>>({});
  const widths = routes.map(({ key }) => tabWidth ?? measured[key]);
  const { ground, indicator } = barColors();
  return (
    <View style={{ width, backgroundColor: ground }}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} accessibilityRole="tablist">
        {routes.map((route, index) => (
          <Tab
            key={route.key}
            route={route}
            isSelected={index === selectedIndex}
            width={tabWidth}
            onPress={() => onTabPress(index)}
            onMeasured={(own) => setMeasured((others) => ({ ...others, [route.key]: own }))}
          />
        ))}
        {!widths.includes(undefined) && (
          <Indicator
            color={indicator}
            left={widths.slice(0, selectedIndex).reduce<number>((sum, own = 0) => sum + own, 0)}
            width={widths[selectedIndex] ?? 0}
          />
        )}
      </ScrollView>
    </View>
  );
}

interface TabProps {
  route: TabRoute;
  isSelected: boolean;
  width: number | null;
  onPress(): void;
  onMeasured(width: number): void;
}

const Tab = ({ route, isSelected, width, onPress, onMeasured }: TabProps) => (
  <TouchableOpacity
    accessibilityRole="tab"
    aria-selected={isSelected}
    onPress={onPress}
    onLayout={({ nativeEvent }) => width === null && onMeasured(nativeEvent.layout.width)}
    style={[styles.tab, width !== null && { width, paddingHorizontal: scale(4) }]}
  >
    {route.showWarning && <Image source={Icons.metIcon} resizeMode="contain" style={styles.warning} />}
    <UncutText
      color={themeProvider.colors.navigation.content}
      fontSize={themeProvider.textSizes.medium}
      textTransform="capitalize"
    >
      {route.title}
    </UncutText>
  </TouchableOpacity>
);

interface IndicatorProps {
  color: string;
  left: number;
  width: number;
}

function Indicator({ color, left, width }: IndicatorProps) {
  const [place] = useState(() => ({ left: new Animated.Value(left), width: new Animated.Value(width) }));
  useEffect(() => {
    // A width can't be animated on the native side.
    const move = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: indicatorMs, useNativeDriver: false });
    const slide = Animated.parallel([move(place.left, left), move(place.width, width)]);
    slide.start();
    return () => slide.stop();
  }, [place, left, width]);
  return <Animated.View style={[styles.indicator, place, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  tab: { minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: scale(16) },
  warning: { width: scale(14), height: scale(14) },
  indicator: { position: 'absolute', bottom: 0, height: 2 },
});
