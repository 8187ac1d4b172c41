/*
 * Renders one row of a numbered list, with the number in a circle on the left and the text on the
 * right. The row compares its own number with the active step, and its look follows from that: a
 * filled circle and bold text when active, an outlined circle and dimmed text otherwise. An active
 * row can also nudge its text, and show a spinner that gives way to a progress bar.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { colorDefs } from '@/theme/colors/pelmontColors';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { ProgressBar } from '@/ui/ProgressBar';
import { Text } from '@/ui/text/Text';

interface InstructionStepProps {
  activeStep: number;
  stepNumber: number;
  /**
   * A plain string, because it also serves as the label of the progress bar.
   */
  children: string;
  /** Percent. */
  progress?: number;
  /**
   * Seen only while progress is 0: at 1 percent the bar has already replaced it.
   */
  showSpinnerWhenActive?: boolean;
  /** The text moves a little when its turn comes. */
  animateWhenActive?: boolean;
  /** Ground of the active number. */
  numberFill?: string;
}

/**
 * The value drives marginLeft, a layout property that the native driver can't animate, so this
 * runs in JavaScript.
 */
const nudge = (inset: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(inset, { toValue, duration, useNativeDriver: false });

function useNudge(isOn: boolean): Animated.Value {
  const [inset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isOn) return;
    // Out by 20 in 300 ms and back in 150 ms, once each time isOn turns true.
    const move = Animated.sequence([nudge(inset, 20, 300), nudge(inset, 0, 150)]);
    move.start();
    return () => {
      move.stop();
      // The step may lose its turn halfway, say at an inset of 12. Stopping alone would leave the
      // text there.
      inset.setValue(0);
    };
  }, [inset, isOn]);
  return inset;
}

/** One row of a numbered list, pointed out while its turn is. */
export function InstructionStep({
  activeStep,
  stepNumber,
  children,
  progress = 0,
  showSpinnerWhenActive = false,
  animateWhenActive = false,
  numberFill = themeManager.isPelmont ? colorDefs.brightBlue : themeProvider.colors.primaryButton.background,
}: InstructionStepProps) {
  const isActive = activeStep === stepNumber;
  // Hooks can't be called conditionally, so each row calls this one and the condition goes in as
  // the argument.
  const inset = useNudge(isActive && animateWhenActive);
  const { primary } = themeProvider.colors;
  return (
    <View style={styles.row} aria-current={isActive ? 'step' : undefined}>
      <View style={styles.numberColumn}>
        <StepNumber fill={isActive ? numberFill : undefined}>{stepNumber}</StepNumber>
      </View>
      <View style={styles.textColumn}>
        <Animated.View style={[styles.line, { marginLeft: inset }]}>
          <Text primary large bold={isActive} style={[styles.text, !isActive && styles.dimmed]}>
            {children}
          </Text>
          {isActive && showSpinnerWhenActive && progress === 0 && (
            <ActivityIndicator size="small" color={primary.content} />
          )}
        </Animated.View>
        {isActive && progress > 0 && (
          <View style={styles.progress}>
            <ProgressBar
              label={children}
              progress={progress}
              height={verticalScale(8)}
              filledBarColor={colorDefs.brightBlue}
              barColor={primary.content}
            />
          </View>
        )}
      </View>
    </View>
  );
}

function StepNumber({ fill, children }: { fill?: string; children: number }) {
  const { primary } = themeProvider.colors;
  // A missing fill stands for a step that isn't active. The digit changes along with it:
  // background color on a filled circle, content color inside an outline.
  const look = fill
    ? { backgroundColor: fill }
    : { borderWidth: 1, borderColor: primary.content, opacity: 0.5 };
  return (
    <View style={[styles.number, look]}>
      <Text bold medium color={fill ? primary.background : primary.content}>
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', marginVertical: verticalScale(6) },
  numberColumn: { width: '20%', alignItems: 'flex-end', paddingRight: scale(12) },
  textColumn: { width: '80%', paddingRight: scale(20), justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(10), minHeight: scale(24) },
  text: { flexShrink: 1 },
  dimmed: { opacity: 0.5 },
  number: {
    width: scale(24),
    height: scale(24),
    borderRadius: scale(12),
    alignItems: 'center',
    justifyContent: 'center',
  },
  progress: { width: '75%', marginTop: verticalScale(6) },
});
