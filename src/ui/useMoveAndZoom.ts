import { useRef, type WheelEvent } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { ownGestures } from './ownGestures';

export interface Point {
  x: number;
  y: number;
}

interface Fingers {
  count: number;
  /** Seen from the middle of the view. */
  middle: Point;
  spread: number;
}

/** How far the fingers have moved, then by how much they enlarge what lies at `middle`. */
type OnMove = (way: Point, factor: number, middle: Point) => void;

interface Touches {
  /** A finger came and went at one place, which is seen from the middle of the view. */
  onTap?(at: Point): void;
  /** No finger is left. */
  onRelease?(): void;
}

/** How far a finger strays while it taps. */
const tapRadius = 10;

/**
 * For a view whose content follows the fingers: two of them, or the wheel of a mouse, enlarge it; one moves it.
 * Nothing within the view may take touches: their places count from what they hit.
 */
export function useMoveAndZoom(
  size: { width: number; height: number } | null,
  onMove: OnMove,
  { onTap, onRelease }: Touches = {},
): ViewProps {
  const before = useRef<Fingers>(undefined);
  /** Where a finger went down that may still become a tap. */
  const tapped = useRef<Point>(undefined);
  const fromMiddle = (x: number, y: number): Point => ({
    x: x - (size?.width ?? 0) / 2,
    y: y - (size?.height ?? 0) / 2,
  });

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
    if (tapped.current) {
      const strayed = Math.hypot(middle.x - tapped.current.x, middle.y - tapped.current.y);
      // The content stays where it is as long as this may be a tap.
      if (count === 1 && strayed <= tapRadius) return;
      tapped.current = undefined;
    }
    if (last?.count !== count) return;
    const way = { x: middle.x - last.middle.x, y: middle.y - last.middle.y };
    onMove(way, last.spread && spread ? spread / last.spread : 1, middle);
  }

  const wheel = {
    onWheel({ deltaY, nativeEvent: { offsetX, offsetY } }: WheelEvent) {
      onMove({ x: 0, y: 0 }, Math.exp(-deltaY / 500), fromMiddle(offsetX, offsetY));
    },
  } as ViewProps;

  return {
    ...wheel,
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent: { locationX, locationY } }) => {
      before.current = undefined;
      tapped.current = onTap && fromMiddle(locationX, locationY);
    },
    onResponderMove: follow,
    onResponderRelease: () => {
      if (tapped.current) onTap?.(tapped.current);
      onRelease?.();
    },
    style: ownGestures,
  };
}
