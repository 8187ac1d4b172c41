import { useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface SlidingMarkProps {
  /** Where the chosen tab is within its row, as `useRowFollowing` gives it. */
  place?: { x: number; width: number };
  color: string;
  style?: StyleProp<ViewStyle>;
}

const slideMs = 200;

/** Marks the chosen one of a row of tabs. It stands in its place at once when that is first known, and slides from then on. */
export function SlidingMark({ place, color, style }: SlidingMarkProps) {
  const [drawn] = useState(() => ({ left: new Animated.Value(0), width: new Animated.Value(0) }));
  const isPlaced = useRef(false);
  const { x, width } = place ?? {};
  useEffect(() => {
    if (x === undefined || width === undefined) return;
    if (!isPlaced.current) {
      isPlaced.current = true;
      drawn.left.setValue(x);
      drawn.width.setValue(width);
      return;
    }
    // A width can't be animated on the native side.
    const move = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: slideMs, useNativeDriver: false });
    const slide = Animated.parallel([move(drawn.left, x), move(drawn.width, width)]);
    slide.start();
    return () => slide.stop();
  }, [drawn, x, width]);
  return <Animated.View style={[styles.mark, style, drawn, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({ mark: { position: 'absolute' } });
