import { type Ref, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { type ScrollViewInstance, type ScrollViewProps, StyleSheet } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { useIsTabShown } from '@/ui/tabs/TabShown';
import { useScrollingHead } from './ScrollingHead';

const space = scale(18);

/** For what scrolls in the tabs of an analysis; the buttons of the page float above its end. */
export const { TAB_SCROLL_CONTENT } = StyleSheet.create({
  TAB_SCROLL_CONTENT: { padding: space, paddingBottom: verticalScale(140) },
});

interface TabScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollViewInstance | null>;
}

/** What a tab of an analysis scrolls in. It takes the head of the page along. */
export function TabScrollView({ ref, contentContainerStyle, ...props }: TabScrollViewProps) {
  const view = useRef<ScrollViewInstance>(null);
  useImperativeHandle<ScrollViewInstance | null, ScrollViewInstance | null>(ref, () => view.current);
  const isShown = useIsTabShown();
  const link = useScrollingHead();
  const { headAndBar = 0, head = 0, page = 0 } = link?.heights ?? {};

  const comeToFront = useEffectEvent(() => link?.bringToFront(view.current));
  useLayoutEffect(() => {
    if (isShown) comeToFront();
  }, [isShown]);
  return (
    <AppScrollView
      scrollEventThrottle={16}
      {...props}
      ref={view}
      onScroll={(event) => {
        props.onScroll?.(event);
        if (isShown) link?.follow(event.nativeEvent.contentOffset.y);
      }}
      contentContainerStyle={[
        TAB_SCROLL_CONTENT,
        // Long enough to scroll the head away.
        link && { paddingTop: headAndBar + space, minHeight: page + head },
        contentContainerStyle,
      ]}
    />
  );
}

/** For lists: `renderScrollComponent={inTabScrollView}`. */
export const inTabScrollView = (props: ScrollViewProps) => <TabScrollView {...props} />;
