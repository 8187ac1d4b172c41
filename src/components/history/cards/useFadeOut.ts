/*
 * Holds the animated values and the measured height behind a card's disappearance. The card has to
 * pass on its onLayout, since fadeOut starts from the last height measured; comeBack restores the
 * opacity and frees the height.
 */
import { useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';

/** Lets a card vanish while its record is deleted; it comes back when that fails. */
export function useFadeOut() {
  const [opacity] = useState(() => new Animated.Value(1));
  const [height] = useState(() => new Animated.Value(0));
  const [isLeaving, setLeaving] = useState(false);
  const naturalHeight = useRef(0);

  const moveTo0 = (value: Animated.Value, duration: number) =>
    Animated.timing(value, { toValue: 0, duration, useNativeDriver: false });

  return {
    fadeOut() {
      // The motion needs a number to start from, so the measured height is put in first, say 120,
      // and then runs to 0.
      height.setValue(naturalHeight.current);
      setLeaving(true);
      Animated.parallel([moveTo0(opacity, 200), moveTo0(height, 300)]).start();
    },
    comeBack() {
      // Setting the value also stops a fade that is still running.
      opacity.setValue(1);
      setLeaving(false);
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      naturalHeight.current = nativeEvent.layout.height;
    },
    style: [{ opacity }, isLeaving && { height, overflow: 'hidden' as const }],
  };
}
