/*
 * Draws a row of tabs and a mark that follows the selected one. The caller owns the selection: it
 * passes an index in and hears of presses by index. Each tab reports its layout under its route's
 * key to useRowFollowing, which gives the place where SlidingMark is drawn. Theme flags decide the
 * widths and colors.
 */
import {
  Image,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
} from 'react-native';
import { Icons } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { SlidingMark } from '@/ui/tabs/SlidingMark';
import { UncutText } from '@/ui/text/UncutText';
import { useRowFollowing } from '@/ui/useRowFollowing';
import type { TabRoute } from './TabRoute';

interface TabBarProps {
  routes: readonly TabRoute[];
  /**
   * An index outside the routes, such as -1, leaves every tab unselected.
   */
  selectedIndex: number;
  onTabPress(index: number): void;
}

/**
 * React Native's style types take a percentage in this form, but not any string.
 */
type Percent = `${number}%`;

/** Nothing where each tab is as wide as its title. */
function partOfBar(tabCount: number): Percent | undefined {
  // isPelmont is asked first and gives a fixed third, so two tabs leave part of the bar empty. The
  // other two flags divide the whole bar: four tabs get 25% each.
  const { isPelmont, isColorZephor, isBrantix } = themeManager;
  if (isPelmont) return '33%';
  return isColorZephor || isBrantix ? `${100 / tabCount}%` : undefined;
}

/**
 * Read while rendering rather than once with the module, so the bar takes the theme that is set at
 * that time.
 */
function barColors() {
  const { primary, navigation, selectedContent } = themeProvider.colors;
  const { isPelmont, isColorZephor, isBrantix } = themeManager;
  return {
    ground: (isColorZephor || isBrantix ? primary : navigation).background,
    indicator: isColorZephor ? selectedContent.content : isPelmont ? '#E17000' : navigation.contentImportant,
  };
}

/** Titles of tabs, with a line that slides below the selected one. */
export function TabBar({ routes, selectedIndex, onTabPress }: TabBarProps) {
  // A percentage refers to the content container, so that one is stretched to the full bar when a
  // width is given; otherwise the titles determine it.
  const tabWidth = partOfBar(routes.length);
  // The keys here and those given to onItemLayout must be the same, or the mark couldn't be
  // matched with a tab.
  const { rowProps, onItemLayout, place } = useRowFollowing({
    keys: routes.map(({ key }) => key),
    activeKey: routes[selectedIndex]?.key,
    gap: 0,
  });
  const { ground, indicator } = barColors();
  return (
    <View style={{ backgroundColor: ground }}>
      <ScrollView
        {...rowProps}
        horizontal
        showsHorizontalScrollIndicator={false}
        accessibilityRole="tablist"
        contentContainerStyle={tabWidth && styles.filled}
      >
        {routes.map((route, index) => (
          <Tab
            key={route.key}
            route={route}
            isSelected={index === selectedIndex}
            width={tabWidth}
            onPress={() => onTabPress(index)}
            onLayout={onItemLayout(route.key)}
          />
        ))}
        <SlidingMark place={place} color={indicator} style={styles.line} />
      </ScrollView>
    </View>
  );
}

interface TabProps extends Pick<TouchableOpacityProps, 'onLayout'> {
  route: TabRoute;
  isSelected: boolean;
  width?: Percent;
  onPress(): void;
}

/**
 * The style with the width comes last, so its side padding of scale(4) replaces the scale(16) of
 * styles.tab and leaves more room for the title.
 */
const Tab = ({ route, isSelected, width, onPress, onLayout }: TabProps) => (
  <TouchableOpacity
    accessibilityRole="tab"
    aria-selected={isSelected}
    onPress={onPress}
    onLayout={onLayout}
    style={[styles.tab, width && { width, paddingHorizontal: scale(4) }]}
  >
    {route.showWarning && <Image source={Icons.metIcon} resizeMode="contain" style={styles.warning} />}
    <UncutText color={themeProvider.colors.navigation.content} fontSize={themeProvider.textSizes.medium}>
      {route.title}
    </UncutText>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  filled: { width: '100%' },
  tab: { minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: scale(16) },
  warning: { width: scale(14), height: scale(14) },
  line: { bottom: 0, height: 2 },
});
