/*
 * Draws the instrument as a stack of images and turns some of them in a loop, to show the shutter
 * being opened or closed. One animated value runs from 0 to 1 and back, and the angles of cap,
 * arrow and dial are all derived from it, so they stay in step. The direction swaps the ends of
 * the angles and picks the arrow. Nothing is drawn before the box has been measured, because the
 * offset of the cap depends on its size.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, type ImageSourcePropType, StyleSheet, View, type ViewProps } from 'react-native';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';
import { Brands } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { useComponentSize } from '@/ui/useComponentSize';

interface ShutterCapAnimationProps extends ViewProps {
  direction?: 'open' | 'close';
}

const drawings = Brands.pelmont.vandrelMatchPro;

const turn = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, {
    toValue,
    duration,
    easing: Easing.linear,
    useNativeDriver: hasNativeDriver,
    isInteraction: false,
  });

/** 0 to 1 and back, over and over. */
function useTurn(): Animated.Value {
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // One round takes 800 + 300 + 10 + 300 = 1410 ms: the turn, a rest at its end, a jump back too
    // short to look like a turn the other way, and a rest at the start.
    const loop = Animated.loop(
      Animated.sequence([turn(value, 1, 800), Animated.delay(300), turn(value, 0, 10), Animated.delay(300)]),
    );
    loop.start();
    return () => loop.stop();
  }, [value]);
  return value;
}

/** Shows how to turn the dial below the instrument. */
export function ShutterCapAnimation({ direction = 'open', style, ...props }: ShutterCapAnimationProps) {
  const [size, onLayout] = useComponentSize();
  const value = useTurn();
  const isClosing = direction === 'close';
  // Closing runs from the first angle to the second, opening from the second to the first: the cap
  // goes from -117 to -40 degrees, or from -40 to -117.
  const rotate = (from: string, to: string) =>
    value.interpolate({ inputRange: [0, 1], outputRange: isClosing ? [from, to] : [to, from] });
  // In a box of 360 by 300 the cap sits 0.15 * 300 = 45 to the right. The shift stands before the
  // rotation, so it stays horizontal at every angle.
  const cap = size && [
    { translateX: 0.15 * Math.min(size.width, size.height) },
    { rotate: rotate('-117deg', '-40deg') },
  ];
  const dial = [{ rotate: rotate('0deg', '20deg') }];
  return (
    <View {...props} onLayout={onLayout} style={[styles.box, style]}>
      {cap && (
        <>
          <Layer source={drawings.innerOptics} />
          <Layer source={drawings.calCap} transform={cap} />
          <Layer source={isClosing ? drawings.arrowClose : drawings.arrowOpen} transform={dial} />
          <Layer source={drawings.outerDial} transform={dial} />
          <Layer source={drawings.deviceDialOpen} />
        </>
      )}
    </View>
  );
}

interface LayerProps {
  source: ImageSourcePropType;
  transform?: Animated.WithAnimatedValue<{ translateX: number } | { rotate: string }>[];
}

/**
 * The layers all fill the same box, so the order in which they are rendered decides which covers
 * which.
 */
const Layer = ({ source, transform }: LayerProps) => (
  <Animated.Image source={source} resizeMode="contain" style={[styles.layer, { transform }]} />
);

const styles = StyleSheet.create({
  // In a low window it leaves room for the text below.
  box: { flexGrow: 1, flexBasis: 0, width: '100%', minHeight: scale(160), maxHeight: scale(304) },
  layer: { position: 'absolute', width: '100%', height: '100%' },
});
