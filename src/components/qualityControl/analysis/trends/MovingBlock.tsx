import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewInstance, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';

interface MovingBlockProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const ms = 200;

/** Fades in, and slides to its new place when blocks above it come or go. */
export function MovingBlock({ children, style }: MovingBlockProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [offset] = useState(() => new Animated.Value(0));
  const view = useRef<ViewInstance>(null);
  const top = useRef<number>(undefined);
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration: ms, useNativeDriver: hasNativeDriver });
    fade.start();
    return () => fade.stop();
  }, [opacity]);

  // At each drawing: no event tells of a new place in a browser.
  useLayoutEffect(() => {
    const former = top.current;
    top.current = view.current?.offsetTop;
    if (former === undefined || top.current === undefined || former === top.current) return;
    offset.setValue(former - top.current);
    Animated.timing(offset, {
      toValue: 0,
      duration: ms,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    }).start();
  });
  return (
    <Animated.View ref={view} style={[style, { opacity, transform: [{ translateY: offset }] }]}>
      {children}
    </Animated.View>
  );
}
