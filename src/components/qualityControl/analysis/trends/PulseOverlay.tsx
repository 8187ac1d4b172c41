/*
 * A coloured layer that fills its parent, brightens and fades once after mounting, and lets
 * touches through to what lies below. To pulse again it must be mounted again.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';
import { themeProvider } from '@/theme/themeManager';

/** Lights up once, over what has just come to its place. */
export function PulseOverlay() {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = (toValue: number, duration: number) =>
      Animated.timing(opacity, { toValue, duration, useNativeDriver: hasNativeDriver });
    // Up to 0.25 in 250 ms, then back to 0 in 350 ms. After these 600 ms the layer is still
    // mounted, but can't be seen.
    const pulse = Animated.sequence([fade(0.25, 250), fade(0, 350)]);
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  const backgroundColor = themeProvider.colors.primary.content;
  return <Animated.View style={[styles.light, { opacity, backgroundColor }]} />;
}

const styles = StyleSheet.create({
  light: { ...StyleSheet.absoluteFill, borderRadius: 8, pointerEvents: 'none' },
});
