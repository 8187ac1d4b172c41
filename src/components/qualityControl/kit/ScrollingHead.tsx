import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { isFromKeyboard } from '@/platform/browser/isFromKeyboard';
import { themeProvider } from '@/theme/themeManager';
import type { TabViewBarProps } from '@/ui/tabs/CustomTabView';
import { AnalysisTabBar } from './AnalysisTabBar';

interface HeadLink {
  head: ReactNode;
  offset: Animated.Value;
  heights: { page: number; head: number; headAndBar: number };
  setHeadHeight: (height: number) => void;
  setHeadAndBarHeight: (height: number) => void;
  /** For the tab in front: moves the head along. */
  follow: (scrolled: number) => void;
  /** A tab that comes to the front begins below the head, wherever that stands. */
  bringToFront: (tab: ScrollViewInstance | null) => void;
  showHead: () => void;
}

const HeadContext = createContext<HeadLink | undefined>(undefined);

/** Nothing on pages whose tabs begin at the top. */
export const useScrollingHead = () => useContext(HeadContext);

const heightOf = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.height;

interface ScrollingHeadProps {
  head: ReactNode;
  /** A tab view with the bar of this file, whose tabs scroll in a `TabScrollView`. */
  children: ReactNode;
}

/** A page with tabs whose head scrolls away with the tab in front, so that low windows have room for what they show. */
export function ScrollingHead({ head, children }: ScrollingHeadProps) {
  const [offset] = useState(() => new Animated.Value(0));
  const [page, setPage] = useState(0);
  const [headHeight, setHeadHeight] = useState(0);
  const [headAndBar, setHeadAndBarHeight] = useState(0);
  const scrolled = useRef(0);
  const front = useRef<ScrollViewInstance>(null);

  function follow(y: number) {
    scrolled.current = Math.min(Math.max(0, y), headHeight);
    offset.setValue(-scrolled.current);
  }
  const link: HeadLink = {
    head,
    offset,
    heights: { page, head: headHeight, headAndBar },
    setHeadHeight,
    setHeadAndBarHeight,
    follow,
    bringToFront(tab) {
      front.current = tab;
      tab?.scrollTo({ y: scrolled.current, animated: false });
    },
    showHead: () => front.current?.scrollTo({ y: 0, animated: false }),
  };
  return (
    <HeadContext value={link}>
      <View onLayout={(event) => setPage(heightOf(event))} style={styles.page}>
        {children}
      </View>
    </HeadContext>
  );
}

/** The head with the bar of the tabs, which stays at the top. */
export function BarBelowHead(props: TabViewBarProps) {
  const link = useScrollingHead();
  if (!link) return <AnalysisTabBar {...props} />;
  const { head, offset, setHeadHeight, setHeadAndBarHeight, showHead } = link;
  return (
    <Animated.View
      onLayout={(event) => setHeadAndBarHeight(heightOf(event))}
      style={[styles.above, { transform: [{ translateY: offset }] }]}
    >
      <View
        onLayout={(event) => setHeadHeight(heightOf(event))}
        // A keyboard can reach what has scrolled away. A mouse presses what it sees, which must stay below it.
        onFocus={(event) => isFromKeyboard(event) && showHead()}
        style={styles.letsThrough}
      >
        {head}
      </View>
      <View style={{ backgroundColor: themeProvider.colors.primary.background }}>
        <AnalysisTabBar {...props} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  above: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  // The page can be scrolled there, too.
  letsThrough: { pointerEvents: 'box-none' },
});
