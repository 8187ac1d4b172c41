/*
 * Drives a card that slides up into place, waits, and slides away again. Leaving has one path: the
 * countdown, a pull downwards and `dismiss` set `isLeaving`, which starts the slide out and, once
 * that has had its time, calls `onDismiss`. A touch or `pin` ends the countdown for good, since
 * nothing here unpins the card.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, PanResponder } from 'react-native';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';

const slideMs = 240;
const hiddenOffset = 400;

/**
 * Slides the card in, and out again after a while unless it has been touched. A finger can pull it down.
 */
export function useCardMotion({
  autoDismissMs,
  onDismiss,
}: {
  autoDismissMs: number;
  onDismiss: () => void;
}) {
  const [offset] = useState(() => new Animated.Value(hiddenOffset));
  const [elapsed] = useState(() => new Animated.Value(0));
  const [isPinned, setPinned] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const dismiss = () => setLeaving(true);

  useEffect(() => {
    const toValue = isLeaving ? hiddenOffset : 0;
    Animated.timing(offset, { toValue, duration: slideMs, useNativeDriver: hasNativeDriver }).start();
  }, [isLeaving, offset]);

  // Reads the latest `onDismiss`, so a new callback from the parent doesn't restart the timer
  // below.
  const leave = useEffectEvent(onDismiss);
  useEffect(() => {
    if (!isLeaving) return;
    const timer = setTimeout(() => leave(), slideMs);
    return () => clearTimeout(timer);
  }, [isLeaving]);

  useEffect(() => {
    if (isPinned || isLeaving) return;
    const timing = { toValue: 1, duration: autoDismissMs, easing: Easing.linear, useNativeDriver: false };
    // This only shows the progress from 0 to 1; the timer below decides when the card leaves. A
    // touch halfway stops both and leaves the value near 0.5.
    Animated.timing(elapsed, timing).start();
    const timer = setTimeout(() => setLeaving(true), autoDismissMs);
    return () => {
      clearTimeout(timer);
      elapsed.stopAnimation();
    };
  }, [isPinned, isLeaving, autoDismissMs, elapsed]);

  // Created once: `offset` and the state setters stay the same, so these handlers never hold stale
  // values.
  const [drag] = useState(() => {
    const springBack = () =>
      Animated.spring(offset, { toValue: 0, useNativeDriver: hasNativeDriver }).start();
    return PanResponder.create({
      // Hears of every touch first and leaves it to whatever lies there.
      onStartShouldSetPanResponderCapture: () => {
        setPinned(true);
        return false;
      },
      // Only a mainly downward move becomes a drag: 10 down and 3 sideways does, 10 down and 12
      // sideways doesn't.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > 4 && dy > Math.abs(dx),
      onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy, vy }) => {
        // A slow release at 80 sends the card away and one at 30 springs back, but 30 at a speed
        // of 0.8 also sends it away.
        if (dy > 70 || vy > 0.5) setLeaving(true);
        else springBack();
      },
      onPanResponderTerminate: springBack,
    });
  });

  return { offset, elapsed, isPinned, pin: () => setPinned(true), dismiss, touchHandlers: drag.panHandlers };
}
