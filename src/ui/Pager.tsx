import { Children, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type KeyDownEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { moderateScale, scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { pressedState } from './pressedState';
import { useComponentSize } from './useComponentSize';

export interface PagerHandle {
  goToPage(index: number): void;
}

interface PagerProps {
  /** Each child is a page. */
  children: ReactNode;
  /** While something on a page follows the finger. */
  isLocked?: boolean;
  /** After the last page comes the first again. */
  isRound?: boolean;
  /** How much of the width a page takes; with less than 1 the next page shows beside it. */
  pageShare?: number;
  ref?: Ref<PagerHandle>;
}

/** Pages side by side, as high as the pager. Another number of pages starts again at the first one. */
export function Pager({ children, ...props }: PagerProps) {
  const pages = Children.toArray(children);
  return <Pages key={pages.length} pages={pages} {...props} />;
}

interface PagesProps extends Omit<PagerProps, 'children'> {
  pages: ReactNode[];
}

function Pages({ pages, isLocked = false, isRound = false, pageShare = 1, ref }: PagesProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  const [size, onLayout] = useComponentSize();
  const [current, setCurrent] = useState(0);
  const width = pageShare * (size?.width ?? 0);
  const margin = ((1 - pageShare) / 4) * (size?.width ?? 0);

  const { length } = pages;
  // A round begins with a copy of its last page and ends with one of its first.
  const copies = isRound && length > 1 ? 1 : 0;
  const shown = copies ? [pages[length - 1], ...pages, pages[0]] : pages;
  const scrollTo = (index: number, animated: boolean) =>
    scroller.current?.scrollTo({ x: (index + copies) * width, animated });
  const goToPage = (index: number) => scrollTo(index, true);
  useImperativeHandle(ref, () => ({ goToPage }));

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const place = nativeEvent.contentOffset.x / width - copies;
    setCurrent((Math.round(place) + length) % length);
    const isOnCopy = copies && (place < -0.99 || place > length - 0.01);
    if (isOnCopy) scrollTo(place < 0 ? length - 1 : 0, false);
  }

  return (
    <View style={styles.fill} onLayout={onLayout}>
      {size && (
        <ScrollView
          ref={scroller}
          horizontal
          pagingEnabled
          snapToInterval={pageShare < 1 ? width : undefined}
          decelerationRate="fast"
          style={browserMargin(margin)}
          contentContainerStyle={{ paddingHorizontal: margin }}
          scrollEnabled={!isLocked}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={onScroll}
          onContentSizeChange={() => scrollTo(current, false)}
        >
          {shown.map((page, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place
            <View key={index} style={{ width, height: size.height }}>
              {page}
            </View>
          ))}
        </ScrollView>
      )}
      {pages.length > 1 && <Dots count={pages.length} current={current} onPress={goToPage} />}
    </View>
  );
}

/** Browsers know no interval: they lay the edge of a page at that of the pager. */
const browserMargin = (margin: number) => ({ scrollPaddingLeft: margin }) as ViewStyle;

interface DotsProps {
  count: number;
  current: number;
  onPress(index: number): void;
}

const stepOfArrow: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/** The Tab key stops once, at the dot of the page in front; from there arrow keys turn the pages. */
function Dots({ count, current, onPress }: DotsProps) {
  const dots = useRef<(ViewInstance | null)[]>([]);
  const { contentImportant, contentSubtle } = themeProvider.colors.primary;

  function onKeyDown(event: KeyDownEvent, index: number) {
    const next = index + (stepOfArrow[event.nativeEvent.key] ?? 0);
    if (next === index || !dots.current[next]) return;
    // The page would scroll by itself.
    event.preventDefault();
    onPress(next);
    dots.current[next].focus();
  }

  return (
    <View style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <Pressable
          // biome-ignore lint/suspicious/noArrayIndexKey: dots never move
          key={index}
          ref={(dot) => {
            dots.current[index] = dot;
          }}
          accessibilityRole="button"
          accessibilityLabel={`${index + 1} / ${count}`}
          {...pressedState(index === current)}
          // Android's screen reader takes what is no stop for something that can't be pressed.
          tabIndex={index === current || !runsInBrowser ? 0 : -1}
          onKeyDown={(event) => onKeyDown(event, index)}
          onPress={() => onPress(index)}
          style={styles.dotArea}
        >
          <View
            style={[
              styles.dot,
              { backgroundColor: index === current ? contentImportant : `${contentSubtle}66` },
            ]}
          />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  dots: { position: 'absolute', bottom: 0, alignSelf: 'center', flexDirection: 'row' },
  dotArea: { paddingHorizontal: scale(4), paddingVertical: 6 },
  dot: { width: moderateScale(7), aspectRatio: 1, borderRadius: moderateScale(3.5) },
});
