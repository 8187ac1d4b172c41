/*
 * Fills the place of a colour while it is being measured, either with shimmering blocks or with a
 * pulsing caption over a bar. The theme makes the choice. The bar runs for the duration stored for
 * the connected instrument, which is read asynchronously, so it starts with a default and begins
 * anew if the stored value differs. The pulse runs independently of the bar, and both animations
 * stop when the card goes.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { strings } from '@/i18n/strings';
import { DEFAULT_DURATION, getScanDuration } from '@/instrument/scanDuration';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { getShadowedCardStyle } from '@/ui/shadows';
import { ShimmerBlock } from '@/ui/shimmer/ShimmerBlock';
import { Text } from '@/ui/text/Text';
import { SCAN_PREVIEW_MIN_HEIGHT } from './ScanAndPreview';

interface ScanningPreviewProps {
  /** Only the shimmering form has it. */
  minHeight?: number;
}

/** Takes the place of the scanned colour while the instrument measures. */
export const ScanningPreview = ({ minHeight = SCAN_PREVIEW_MIN_HEIGHT }: ScanningPreviewProps) =>
  themeManager.useShimmerSkeletons ? <ShimmeringCard minHeight={minHeight} /> : <ProgressCard />;

/**
 * A function, so the colours and the shadow are read from the theme at each render and not once
 * when the module loads.
 */
const cardStyle = () => [
  getShadowedCardStyle(),
  styles.card,
  { backgroundColor: themeProvider.colors.primary.background },
];

/**
 * The height comes after the card style and so wins over it. The three blocks in the middle stand
 * where the channel values will be.
 */
const ShimmeringCard = ({ minHeight }: Required<ScanningPreviewProps>) => (
  <View style={[cardStyle(), { minHeight }]}>
    <ShimmerBlock style={styles.mode} />
    <View style={styles.values}>
      {[0, 1, 2].map((channel) => (
        <ShimmerBlock key={channel} style={styles.value} />
      ))}
    </View>
    <ShimmerBlock style={styles.gloss} />
  </View>
);

/** How long the last scan of the instrument took. */
function useExpectedDuration(): number {
  const serial = useConnectedDeviceInfo()?.serial;
  // Used until the stored duration arrives, so the bar can start at once.
  const [duration, setDuration] = useState(DEFAULT_DURATION);
  useEffect(() => {
    // Each run of the effect has its own flag. If the instrument changes from A to B while the
    // read for A is pending, the cleanup marks A's run as outdated, and its late answer can't
    // replace the duration of B.
    let isOutdated = false;
    void getScanDuration(serial).then((stored) => isOutdated || setDuration(stored));
    return () => {
      isOutdated = true;
    };
  }, [serial]);
  // A change of this value makes ProgressCard start its bar over.
  return duration;
}

/**
 * Not counted as an interaction, because the pulse is endless and would otherwise hold back work
 * that waits for interactions to end.
 */
const fade = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, {
    toValue,
    duration: 1000,
    easing: Easing.inOut(Easing.ease),
    useNativeDriver: false,
    isInteraction: false,
  });

function ProgressCard() {
  const duration = useExpectedDuration();
  // Made in a state initialiser, so the same animated value survives each render. A new one per
  // render would lose the running animation.
  const [opacity] = useState(() => new Animated.Value(0.4));
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // One round takes two seconds, from 0.4 up to 1 and back. It ends at the value it began with,
    // so the loop has no visible jump.
    const pulse = Animated.loop(Animated.sequence([fade(opacity, 1), fade(opacity, 0.4)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);

  useEffect(() => {
    // The effect runs again when the duration changes, and without this the bar would go on from
    // where the stopped run left it. A bar at 0.3 of the default time thus returns to 0.
    progress.setValue(0);
    const fill = Animated.timing(progress, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    // Runs once. If the measurement takes longer than expected, the bar stays full until the card
    // is removed.
    fill.start();
    return () => fill.stop();
  }, [progress, duration]);

  const { primary, primaryButton } = themeProvider.colors;
  // Turns the progress into a width, for example 0.25 into 25%. The native driver can't animate a
  // width, so the timing above runs without it.
  const width = progress.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  return (
    <View style={[cardStyle(), styles.progressCard]}>
      <Animated.View style={{ opacity }}>
        <Text primary large fontWeight="600">
          {strings.color_sensor.capturing_color}
        </Text>
      </Animated.View>
      <View style={[styles.track, { backgroundColor: `${primary.border}40` }]}>
        <Animated.View style={[styles.fill, { width, backgroundColor: `${primaryButton.background}60` }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: scale(16),
    padding: scale(12),
    marginHorizontal: scale(9),
    marginVertical: verticalScale(2),
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(10),
  },
  mode: { width: scale(120), height: verticalScale(12), borderRadius: scale(4) },
  values: { flexDirection: 'row', gap: scale(16) },
  value: { width: scale(70), height: verticalScale(22), borderRadius: scale(4) },
  gloss: { alignSelf: 'stretch', height: verticalScale(8), borderRadius: scale(4) },
  progressCard: { minHeight: verticalScale(80), gap: verticalScale(12) },
  track: { width: scale(160), height: verticalScale(2), borderRadius: 1, overflow: 'hidden' },
  fill: { height: '100%' },
});
