import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

interface MovingBlockProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const ms = 200;

/** Fades in, and slides to its new place when blocks above it come or go. */
export function MovingBlock({ children, style }: MovingBlockProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [offset] = useState(() => new Animated.Value(0));
  const top = useRef<number>(undefined);
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration: ms, useNativeDriver: true });
    fade.start();
    return () => fade.stop();
  }, [opacity]);

  function slideFrom(former: number, y: number) {
    offset.setValue(former - y);
    Animated.timing(offset, {
      ...{ toValue: 0, duration: ms, easing: Easing.linear, useNativeDriver: true },
    }).start();
  }
  return (
    <Animated.View
      style={[style, { opacity, transform: [{ translateY: offset }] }]}
      onLayout={({ nativeEvent }) => {
        const { y } = nativeEvent.layout;
        if (top.current !== undefined && top.current !== y) slideFrom(top.current, y);
        top.current = y;
      }}
    >
      {children}
    </Animated.View>
  );
}
