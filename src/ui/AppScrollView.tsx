import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { verticalScale } from '@/theme/scaling';
import { useCoveredByHeader } from './header/useCoveredByHeader';
import { useRoomBelow } from './useRoomBelow';

/** A browser takes every scrolling for a drag, also that which brings a field into view: typing would end at once. */
export const keyboardDismissMode = runsInBrowser ? 'none' : 'on-drag';

interface AppScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollViewInstance | null>;
}

/** What pages scroll in. It begins below the header, on every platform alike. */
export function AppScrollView({
  ref,
  contentInsetAdjustmentBehavior = 'automatic',
  style,
  contentContainerStyle,
  onLayout,
  refreshControl,
  ...props
}: AppScrollViewProps) {
  const view = useRef<ScrollViewInstance>(null);
  useImperativeHandle<ScrollViewInstance | null, ScrollViewInstance | null>(ref, () => view.current);
  const paddingBottom = useRoomBelow(verticalScale(40));
  const { covered, measure } = useCoveredByHeader(view, contentInsetAdjustmentBehavior === 'automatic');
  return (
    <ScrollView
      ref={view}
      showsVerticalScrollIndicator={false}
      keyboardDismissMode={keyboardDismissMode}
      contentInsetAdjustmentBehavior={contentInsetAdjustmentBehavior}
      automaticallyAdjustsScrollIndicatorInsets
      automaticallyAdjustKeyboardInsets
      {...props}
      // In a browser nothing can be pulled down, and the control would repeat the space above.
      refreshControl={runsInBrowser ? undefined : refreshControl}
      onLayout={(event) => {
        // What stands above may have come or gone.
        measure();
        onLayout?.(event);
      }}
      style={[style, covered > 0 && { paddingTop: covered }]}
      contentContainerStyle={[{ paddingBottom }, contentContainerStyle]}
    />
  );
}

/** For lists: `renderScrollComponent={inAppScrollView}`. */
export const inAppScrollView = (props: ScrollViewProps) => <AppScrollView {...props} />;
