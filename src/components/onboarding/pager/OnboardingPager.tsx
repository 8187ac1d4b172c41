import { useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { moderateScale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { useRoomBelow } from '@/ui/useRoomBelow';
import { pageIndexAt, pageWidthIn } from './pagerLayout';

interface OnboardingPagerProps {
  onIndexChanged?: (index: number) => void;
}

/** The edition's getting-started pages side by side. */
export function OnboardingPager({ onIndexChanged }: OnboardingPagerProps) {
  const [width, setWidth] = useState(0);
  return (
    <View
      style={styles.frame}
      // A page that is on its way out reports no width.
      onLayout={({ nativeEvent }) => setWidth((before) => nativeEvent.layout.width || before)}
    >
      {width > 0 && <Pages width={width} onIndexChanged={onIndexChanged} />}
    </View>
  );
}

function Pages({ width, onIndexChanged }: OnboardingPagerProps & { width: number }) {
  const [index, setIndex] = useState(0);
  const buttonBottom = useRoomBelow(verticalScale(16));
  const pages = themeProvider.views.GettingStartedSteps();
  const pageWidth = pageWidthIn(width);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const next = pageIndexAt(nativeEvent.contentOffset.x, pageWidth, pages.length);
    if (next === index) return;
    setIndex(next);
    onIndexChanged?.(next);
  }

  return (
    <>
      <ScrollView
        horizontal
        disableIntervalMomentum
        decelerationRate="fast"
        snapToAlignment="start"
        snapToOffsets={pages.map((_, at) => at * pageWidth)}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={[{ width }, runsInBrowser && browserSnapping]}
        contentContainerStyle={{ paddingHorizontal: (width - pageWidth) / 2 }}
      >
        {pages.map((page) => (
          <View key={page.key} style={[{ width: pageWidth }, runsInBrowser && browserSnapPoint]}>
            {page}
          </View>
        ))}
      </ScrollView>
      <View style={[styles.dots, { paddingBottom: buttonBottom + verticalScale(64) }]}>
        {pages.map((page, at) => (
          <Dot key={page.key} isCurrent={at === index} />
        ))}
      </View>
    </>
  );
}

function Dot({ isCurrent }: { isCurrent: boolean }) {
  const { content, contentImportant } = themeProvider.colors.primary;
  const color = isCurrent ? contentImportant : content;
  // Some editions have one color for both.
  const opacity = isCurrent || content !== contentImportant ? 1 : 0.3;
  return <View style={[styles.dot, { backgroundColor: color, opacity }]} />;
}

// Browsers know no `snapToOffsets`.
const browserSnapping = { scrollSnapType: 'x mandatory' } as ViewStyle;
const browserSnapPoint = { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as ViewStyle;

const styles = StyleSheet.create({
  frame: { flex: 1, width: '100%' },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  dot: { width: moderateScale(6), aspectRatio: 1, borderRadius: moderateScale(3), margin: moderateScale(3) },
});
