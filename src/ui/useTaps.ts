import { useEffect, useRef } from 'react';
import type { Point } from './useMoveAndZoom';

interface Taps {
  onTap(at: Point): void;
  onDoubleTap(): void;
}

/** A single tap is known only after this time. */
const pauseMs = 300;
/** Farther apart, two quick taps are single ones. */
const sameRadius = 40;

/** Tells single taps from double ones. */
export function useTaps({ onTap, onDoubleTap }: Taps): (at: Point) => void {
  const first = useRef<{ at: Point; timer: ReturnType<typeof setTimeout> }>(undefined);
  useEffect(() => () => clearTimeout(first.current?.timer), []);

  return (at) => {
    const before = first.current;
    first.current = undefined;
    clearTimeout(before?.timer);
    if (before && Math.hypot(at.x - before.at.x, at.y - before.at.y) <= sameRadius) {
      onDoubleTap();
      return;
    }
    if (before) onTap(before.at);
    const end = () => {
      first.current = undefined;
      onTap(at);
    };
    first.current = { at, timer: setTimeout(end, pauseMs) };
  };
}
