/*
 * Draws the tabs of a page as a row of pills that scrolls sideways. `useRowFollowing` is told the
 * keys, the active one, the spacing and the layout of each pill, and answers with the props of the
 * row and the `place` of the mark. The mark is drawn before the pills and so lies behind them.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import type { TabViewBarProps } from '@/ui/tabs/CustomTabView';
import { SlidingMark } from '@/ui/tabs/SlidingMark';
import { Text } from '@/ui/text/Text';
import { useRowFollowing } from '@/ui/useRowFollowing';

/**
 * Shared by the pills and the mark, which have to be equally high to cover each other.
 */
const pillHeight = verticalScale(36);
/**
 * This and the side space are used twice, in the styles that lay out the pills and in what
 * `useRowFollowing` is told of the row, so that the two agree.
 */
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
        <SlidingMark place={place} color={primary.content} style={styles.mark} />
        {routes.map(({ key, title }) => {
          // The active pill has no ground of its own, which would hide the mark behind it. Its
          // text takes the colour that the other pills have as ground, to stand out from the mark.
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

/**
 * The bar is 52 high and the pills are 36 and centred, which leaves (52 - 36) / 2 = 8 above them.
 * That is the `top` of the mark, so these three numbers have to change together.
 */
const styles = StyleSheet.create({
  pills: { alignItems: 'center', gap, paddingHorizontal: sideSpace, flexGrow: 1 },
  pill: { height: pillHeight, justifyContent: 'center', paddingHorizontal: scale(14), borderRadius: 18 },
  mark: { top: verticalScale(8), height: pillHeight, borderRadius: 18 },
});
