/*
 * Draws a rounded box over which a band of light passes. The light's position comes from the
 * context, so all blocks below one provider move in step, and each mounted block helps to keep the
 * loop running. Without a provider the box stays plain.
 */
import { useContext, useEffect, useId, useState } from 'react';
import { Animated, StyleSheet, View, type ViewProps } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SweepContext } from './LazyShimmerProvider';

/** A placeholder for something that is on its way. */
export function ShimmerBlock({ style, ...props }: ViewProps) {
  const sweep = useContext(SweepContext);
  // The light waits for the first layout, because its path is measured in widths of the block.
  const [width, setWidth] = useState(0);
  // `join` returns its own undo, which React runs on unmount or when the sweep changes. Without it
  // the count of blocks would never fall back to 0 and the loop would go on.
  useEffect(() => sweep?.join(), [sweep]);
  // The light travels from one width left of the block to one width right of it: at a width of
  // 200, position 0.25 puts it at -100.
  return (
    <View
      {...props}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.block, { backgroundColor: themeProvider.colors.card.background }, style]}
    >
      {sweep && width > 0 && (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              transform: [
                {
                  translateX: sweep.position.interpolate({
                    inputRange: [0, 1],
                    outputRange: [-width, width],
                  }),
                },
              ],
            },
          ]}
        >
          <Light />
        </Animated.View>
      )}
    </View>
  );
}

function Light() {
  // In a browser ids are valid for the whole page.
  const id = useId();
  // Clear at both ends and about 9% white in the middle, so the band shows no edge.
  return (
    <Svg width="100%" height="100%">
      <Defs>
        <LinearGradient id={id} x1="0" x2="1">
          <Stop offset="0" stopColor="#FFFFFF" stopOpacity={0} />
          <Stop offset="0.5" stopColor="#FFFFFF" stopOpacity={24 / 255} />
          <Stop offset="1" stopColor="#FFFFFF" stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

/**
 * Hiding the overflow cuts off the light while it is beside the block.
 */
const styles = StyleSheet.create({ block: { borderRadius: scale(6), overflow: 'hidden' } });
