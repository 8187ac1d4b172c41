import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { verticalScale } from '@/theme/scaling';

interface EntranceProps {
  /** How many come before it. */
  place: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const entranceMs = 150;
const distanceMs = 50;
/** About as many fit onto a screen. Those below it are there when it is scrolled. */
const lastPlace = 8;

/** Fades in and moves up, one after the other. */
export function Entrance({ place, style, children }: EntranceProps) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const entrance = Animated.timing(progress, {
      toValue: 1,
      duration: entranceMs,
      delay: distanceMs * Math.min(place, lastPlace),
      useNativeDriver: false,
    });
    entrance.start();
    return () => entrance.stop();
  }, [progress, place]);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [verticalScale(12), 0] });
  return (
    <Animated.View style={[style, { opacity: progress, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
}
