import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';

type Move = [toValue: number, duration: number];

/** Goes through the moves over and over. */
function useLoop(from: number, moves: Move[]): Animated.Value {
  const [value] = useState(() => new Animated.Value(from));
  const key = JSON.stringify(moves);
  useEffect(() => {
    const steps = (JSON.parse(key) as Move[]).map(([toValue, duration]) =>
      Animated.timing(value, { toValue, duration, useNativeDriver: hasNativeDriver, isInteraction: false }),
    );
    const loop = Animated.loop(Animated.sequence(steps));
    loop.start();
    return () => loop.stop();
  }, [value, key]);
  return value;
}

/** Down by the distance, a rest there, and back. */
export const useBounce = (distance: number) =>
  useLoop(0, [
    [distance, 250],
    [distance, 750],
    [0, 10],
  ]);

/** A long press: 1 while the button is down. */
export const usePress = () =>
  useLoop(0, [
    [1, 1000],
    [1, 4000],
    [0, 1000],
  ]);

/** An opacity that glows up and down. */
export const usePulse = (riseMs = 1000) =>
  useLoop(1, [
    [0, 1000],
    [1, riseMs],
  ]);

/** An opacity that follows the switch softly. */
export function useVisibility(isVisible: boolean): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(isVisible ? 1 : 0));
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: isVisible ? 1 : 0,
      duration: 300,
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [opacity, isVisible]);
  return opacity;
}
