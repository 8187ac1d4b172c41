/*
 * Draws a ring whose arc is driven by one animated fraction from 0 to 1. During a scan the
 * fraction is handed to `growDuringScan`; otherwise it eases to the share of scans captured so
 * far. The middle shows the count between scans and a dot in the other phases, which pulses while
 * a scan runs. The dot has an animation of its own, independent of the arc.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import type { ScanAveragingPhase } from '@/instrument/averaging/useScanAveragingFlow';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';
import { Text } from '@/ui/text/Text';
import { growDuringScan } from '../growDuringScan';
import { averagingColors } from './averagingColors';

interface ScanCaptureRingProps {
  captured: number;
  target: number;
  phase: ScanAveragingPhase;
}

const size = 56;
/**
 * The stroke lies half outside the radius, so the ring reaches 25 + 2.5 = 27.5 and just fits into
 * the half size of 28.
 */
const circle = { cx: size / 2, cy: size / 2, r: 25, strokeWidth: 5, fill: 'none' };
/**
 * About 157. The arc is one dash of this length, pushed out of sight by its offset: a fraction of
 * 0 gives an offset of 157 and no arc, 0.5 gives 78.5 and half a ring, 1 gives 0 and the full
 * ring.
 */
const circumference = 2 * Math.PI * circle.r;
/**
 * A plain `Circle` can't take an animated value for its dash offset.
 */
const Arc = Animated.createAnimatedComponent(Circle);

/** Tells how many scans there are; while one is taken it goes round once in the time that takes. */
export function ScanCaptureRing({ captured, target, phase }: ScanCaptureRingProps) {
  const serial = useConnectedDeviceInfo()?.serial;
  const [fraction] = useState(() => new Animated.Value(0));
  const isCapturing = phase === 'capturing';
  // Two of three scans give 0.67. A target of 0 counts as 1, which avoids a division by zero, and
  // surplus scans stop at a full ring.
  const share = Math.min(1, captured / Math.max(1, target));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a further scan begins anew, with `captured` alone changed.
  useEffect(() => {
    // What this returns becomes the effect's cleanup, run before the next phase or scan takes over
    // the same fraction.
    if (isCapturing) return growDuringScan(fraction, serial);
    Animated.timing(fraction, {
      toValue: share,
      duration: 300,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    }).start();
    // The other branch returns a value, so this one says outright that it has no cleanup.
    return undefined;
  }, [isCapturing, captured, share, serial, fraction]);

  return (
    <View style={styles.ring}>
      <Svg width={size} height={size} viewBox={`0 0 ${size} ${size}`} style={styles.arc}>
        <Circle {...circle} stroke={averagingColors.control} />
        <Arc
          {...circle}
          stroke={averagingColors.accent}
          strokeLinecap="round"
          strokeDasharray={[circumference, circumference]}
          strokeDashoffset={fraction.interpolate({ inputRange: [0, 1], outputRange: [circumference, 0] })}
        />
      </Svg>
      {phase === 'cooldown' || phase === 'ready' ? (
        <Text bold textSize={15} color={averagingColors.content}>
          {`${captured}/${target}`}
        </Text>
      ) : (
        <PulsingDot isPulsing={isCapturing} />
      )}
    </View>
  );
}

/**
 * One swing up and back takes twice this, 1100 ms.
 */
const halfPulseMs = 550;

/**
 * At rest the pulse is 0, which draws the dot at 0.55 opacity and 0.85 of its size.
 */
function PulsingDot({ isPulsing }: { isPulsing: boolean }) {
  const [pulse] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isPulsing) return;
    const easing = Easing.inOut(Easing.quad);
    // The loop has no end, so it must not count as an interaction, or work that waits for
    // interactions to finish would be held up.
    const swingTo = (toValue: number) =>
      Animated.timing(pulse, {
        toValue,
        duration: halfPulseMs,
        easing,
        useNativeDriver: hasNativeDriver,
        isInteraction: false,
      });
    const swing = Animated.loop(Animated.sequence([swingTo(1), swingTo(0)]));
    swing.start();
    // Stopping leaves the value where it was in mid-swing; setting it to 0 brings the dot back to
    // its resting look.
    return () => {
      swing.stop();
      pulse.setValue(0);
    };
  }, [isPulsing, pulse]);
  // Opacity and scale are both derived from the one pulse, so they swing together.
  const between = (from: number, to: number) =>
    pulse.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <Animated.View
      style={[styles.dot, { opacity: between(0.55, 1), transform: [{ scale: between(0.85, 1.1) }] }]}
    />
  );
}

const styles = StyleSheet.create({
  ring: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  // Arcs begin at three o'clock.
  arc: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: averagingColors.accent },
});
