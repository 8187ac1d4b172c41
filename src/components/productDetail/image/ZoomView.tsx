import { type ReactNode, useRef, useState, type WheelEvent } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { ownGestures } from '@/ui/ownGestures';
import { useComponentSize } from '@/ui/useComponentSize';
import { moveBy, type Point, unzoomed, zoomAt } from './zoom';

interface Fingers {
  count: number;
  /** Seen from the middle of the frame. */
  middle: Point;
  spread: number;
}

/** Two fingers, or the wheel of a mouse, enlarge what it holds; one finger moves it. */
export function ZoomView({ children }: { children: ReactNode }) {
  const [size, onLayout] = useComponentSize();
  const [zoom, setZoom] = useState(unzoomed);
  const before = useRef<Fingers>(undefined);
  const frame = size ?? { width: 0, height: 0 };
  const fromMiddle = (x: number, y: number): Point => ({ x: x - frame.width / 2, y: y - frame.height / 2 });

  function fingersOf({ nativeEvent: { touches } }: GestureResponderEvent): Fingers {
    const [first, second = first] = touches;
    return {
      count: touches.length,
      middle: fromMiddle((first.locationX + second.locationX) / 2, (first.locationY + second.locationY) / 2),
      spread: Math.hypot(first.locationX - second.locationX, first.locationY - second.locationY),
    };
  }

  function follow(event: GestureResponderEvent) {
    if (event.nativeEvent.touches.length === 0) return;
    const last = before.current;
    const { count, middle, spread } = fingersOf(event);
    before.current = { count, middle, spread };
    if (last?.count !== count) return;
    const way = { x: middle.x - last.middle.x, y: middle.y - last.middle.y };
    const factor = last.spread && spread ? spread / last.spread : 1;
    setZoom((current) => zoomAt(moveBy(current, way, frame), factor, middle, frame));
  }

  const wheel = {
    onWheel({ deltaY, nativeEvent: { offsetX, offsetY } }: WheelEvent) {
      setZoom((current) => zoomAt(current, Math.exp(-deltaY / 500), fromMiddle(offsetX, offsetY), frame));
    },
  } as ViewProps;

  return (
    <View
      {...wheel}
      onLayout={onLayout}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={() => {
        before.current = undefined;
      }}
      onResponderMove={follow}
      style={[styles.frame, ownGestures]}
    >
      {/* Places of fingers then count from the frame, not from the moved content. */}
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
