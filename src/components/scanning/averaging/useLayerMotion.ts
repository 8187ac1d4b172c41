import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';

interface LayerMotion {
  /** Values at rest, and away from the page. */
  shown: number;
  hidden: number;
  /** Where it begins. */
  initial: number;
  showMs: number;
  hideMs: number;
}

/** Moves a layer in and out. It stays present until it has left. */
export function useLayerMotion(
  visible: boolean,
  { shown, hidden, initial, showMs, hideMs }: LayerMotion,
): [value: Animated.Value, isPresent: boolean] {
  const [value] = useState(() => new Animated.Value(initial));
  const [isPresent, setPresent] = useState(visible);
  if (visible && !isPresent) setPresent(true);

  useEffect(() => {
    const motion = visible
      ? { toValue: shown, duration: showMs, easing: Easing.out(Easing.cubic) }
      : { toValue: hidden, duration: hideMs, easing: Easing.in(Easing.cubic) };
    Animated.timing(value, { ...motion, useNativeDriver: hasNativeDriver }).start(({ finished }) => {
      if (finished && !visible) setPresent(false);
    });
  }, [visible, shown, hidden, showMs, hideMs, value]);
  return [value, isPresent];
}
