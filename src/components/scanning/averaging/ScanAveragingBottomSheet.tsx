/*
 * Holds its children in a panel fixed to the bottom edge and moves it by a vertical offset: 0 when
 * shown, its own height when hidden. The height is known only after layout, so a stand-by height
 * serves until `measure` reports the real one.
 */
import { type ReactNode, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { averagingColors } from './averagingColors';
import { useLayerMotion } from './useLayerMotion';

/**
 * Used as the offset before the first layout, to start the panel out of view; a panel taller than
 * this would show its top edge at first.
 */
const unmeasuredHeight = 600;

/** A panel that slides up from the bottom, anew whenever its height changes. */
export function ScanAveragingBottomSheet({ visible, children }: { visible: boolean; children: ReactNode }) {
  const [height, setHeight] = useState(unmeasuredHeight);
  const [offset, isPresent] = useLayerMotion(visible, {
    shown: 0,
    hidden: height,
    initial: unmeasuredHeight,
    showMs: 420,
    hideMs: 240,
  });
  const { bottom } = useSafeAreaInsets();

  // Moving the panel by a transform doesn't change its layout, so the slide itself doesn't lead
  // back here.
  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // An unchanged height must not put a panel that is already up back down.
    if (layout.height <= 0 || layout.height === height) return;
    // Puts the panel just below the edge for its new height, before the new state gives the motion
    // its new hidden position.
    offset.setValue(layout.height);
    setHeight(layout.height);
  }

  // This follows the motion and not `visible`, so the panel can stay mounted while it slides out.
  if (!isPresent) return null;
  return (
    <Animated.View
      onLayout={measure}
      style={[styles.sheet, { paddingBottom: bottom + 20, transform: [{ translateY: offset }] }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 22,
    paddingHorizontal: 20,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: averagingColors.sheet,
  },
});
