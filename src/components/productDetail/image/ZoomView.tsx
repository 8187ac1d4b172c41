/*
 * Holds the position and scale of its content and applies them as a transform inside a frame that
 * clips what sticks out. The gesture hook reports each movement, which is turned into the next
 * zoom from the current one and the measured size.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useComponentSize } from '@/ui/useComponentSize';
import { useMoveAndZoom } from '@/ui/useMoveAndZoom';
import { moveBy, unzoomed, zoomAt } from '@/ui/zoom';

/** Two fingers, or the wheel of a mouse, enlarge what it holds; one finger moves it. */
export function ZoomView({ children }: { children: ReactNode }) {
  const [size, onLayout] = useComponentSize();
  const [zoom, setZoom] = useState(unzoomed);
  // Movements that come before the first layout are dropped, as there is no size to reckon with.
  // The updater form lets several movements between two drawings build on each other.
  const gestures = useMoveAndZoom(size, (way, factor, middle) => {
    if (size) setZoom((current) => zoomAt(moveBy(current, way, size), factor, middle, size));
  });
  // The content takes no touches, so they land on the frame, which doesn't move. Translation
  // stands before scale and so isn't enlarged: with x 10 and scale 2, a point 30 right of the
  // middle ends at 10 + 2 × 30 = 70.
  return (
    <View {...gestures} onLayout={onLayout} style={[styles.frame, gestures.style]}>
      <View
        pointerEvents="none"
        style={[
          styles.fill,
          { transform: [{ translateX: zoom.x }, { translateY: zoom.y }, { scale: zoom.scale }] },
        ]}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, width: '100%', overflow: 'hidden' },
  fill: { flex: 1, width: '100%' },
});
