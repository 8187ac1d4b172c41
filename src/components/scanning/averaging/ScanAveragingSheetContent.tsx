/*
 * Renders the inside of the progress sheet from the phase of the series. A ring, a title and a
 * hint are shown throughout; the buttons appear when no scan is running. During the cooldown a bar
 * that fills up takes the place of the button for the next scan, and that button returns
 * afterwards. The component itself keeps no state; the bar alone holds its own animation.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { ScanAveragingPhase } from '@/instrument/averaging/useScanAveragingFlow';
import { Text } from '@/ui/text/Text';
import { averagingColors } from './averagingColors';
import { ContextLabel } from './ContextLabel';
import { ScanCaptureRing } from './ScanCaptureRing';

interface ScanAveragingSheetContentProps {
  phase: ScanAveragingPhase;
  /**
   * The number of finished scans, without the one being taken.
   */
  captured: number;
  target: number;
  cooldownSeconds: number;
  onScanNext: () => void;
  onFinish: () => void;
  /** What is being scanned. */
  contextLabel?: string;
}

/** How far a series of scans is, and how it can go on. */
export function ScanAveragingSheetContent({
  phase,
  captured,
  target,
  cooldownSeconds,
  onScanNext,
  onFinish,
  contextLabel,
}: ScanAveragingSheetContentProps) {
  const texts = strings.scan_averaging;
  const isCapturing = phase === 'capturing';
  // During a scan the title names the scan under way: with 1 of 3 captured it says 2. The limit
  // keeps it from saying 4 of 3 if the last scan is already counted while the phase is still
  // capturing. Between scans it gives the finished count.
  const title = isCapturing
    ? texts.capturing_progress({ current: Math.min(target, captured + 1), total: target })
    : texts.captured_count({ current: captured, total: target });
  return (
    <>
      <View style={styles.row}>
        <ScanCaptureRing captured={captured} target={target} phase={phase} />
        <View style={styles.texts}>
          <ContextLabel text={contextLabel} />
          <Text bold textSize={18} color={averagingColors.content}>
            {title}
          </Text>
          <Text textSize={14} color={averagingColors.contentSubtle}>
            {subtitleOf(phase)}
          </Text>
        </View>
      </View>
      {!isCapturing && (
        <View style={[styles.row, styles.buttons]}>
          <PillShapedButton onPress={onFinish}>{texts.finish}</PillShapedButton>
          {phase === 'cooldown' ? (
            <CooldownBar seconds={cooldownSeconds} />
          ) : (
            <PillShapedButton isMain onPress={onScanNext}>
              {texts.scan_next}
            </PillShapedButton>
          )}
        </View>
      )}
    </>
  );
}

/**
 * Each phase other than capturing and cooldown gets the ready hint, including the result phase, in
 * which the sheet may still be sliding out.
 */
function subtitleOf(phase: ScanAveragingPhase): string {
  const { capturing_hint, cooldown_hint, ready_hint } = strings.scan_averaging;
  if (phase === 'capturing') return capturing_hint;
  return phase === 'cooldown' ? cooldown_hint : ready_hint;
}

interface PillShapedButtonProps {
  /**
   * Gives the button the accent colour and lets it take the width that the other one leaves.
   */
  isMain?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The styles are merged in order, so the main colour replaces the plain one and the pressed
 * opacity applies to both kinds.
 */
const PillShapedButton = ({ isMain, onPress, children }: PillShapedButtonProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.pill, isMain && styles.main, pressed && styles.pressed]}
  >
    <Text bold textSize={16} color={averagingColors.content}>
      {children}
    </Text>
  </Pressable>
);

/** Fills up until the next scan is possible. */
function CooldownBar({ seconds }: { seconds: number }) {
  // Kept from the first render because `seconds` counts down while the bar is shown. Following it
  // would change the duration, run the effect again and start a new timing at each step. The next
  // cooldown mounts a new bar and so gets its own value.
  const [initialSeconds] = useState(seconds);
  // With no time left the bar starts full; otherwise it starts empty.
  const [progress] = useState(() => new Animated.Value(seconds > 0 ? 0 : 1));
  // Runs once for each mounted bar, as both dependencies keep their identity. A cooldown of 5
  // seconds fills the bar evenly in 5000 ms.
  useEffect(() => {
    Animated.timing(progress, {
      toValue: 1,
      duration: initialSeconds * 1000,
      easing: Easing.linear,
      useNativeDriver: false,
    }).start();
  }, [progress, initialSeconds]);
  // Width is a layout property, which the native driver can't animate, hence `useNativeDriver:
  // false` above.
  const width = progress.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  // The text follows the live `seconds` while the fill runs on its own clock, so the two may
  // differ by a moment.
  return (
    <View style={[styles.pill, styles.wide]}>
      <Animated.View style={[styles.fill, { width }]} />
      <Text bold textSize={16} color={averagingColors.content}>
        {strings.scan_averaging.scan_next_in({ seconds: Math.round(seconds) })}
      </Text>
    </View>
  );
}

/**
 * The cooldown bar shares the pill style and so keeps the row's height when it is replaced by the
 * button. Its fill is clipped to the round ends by `overflow`. The fill's colour appends two alpha
 * digits to the accent, which therefore has to stay in the six-digit hex form.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 2 },
  buttons: { marginTop: 20, gap: 12 },
  pill: {
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderRadius: 26,
    overflow: 'hidden',
    backgroundColor: averagingColors.control,
  },
  wide: { flex: 1 },
  main: { flex: 1, backgroundColor: averagingColors.accent },
  pressed: { opacity: 0.7 },
  fill: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    backgroundColor: `${averagingColors.accent}73`,
  },
});
