/*
 * Shows progress as a partly filled bar, or as a small spinner once it reaches 100, unless the
 * caller turns the spinner off. Both carry the label for screen readers.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from './ActivityIndicator';

interface ProgressBarProps {
  /** What goes on, for screen readers. */
  label: string;
  /** Percent. */
  progress: number;
  height?: number;
  filledBarColor?: ColorValue;
  barColor?: ColorValue;
  showSpinnerAt100?: boolean;
}

export function ProgressBar({
  label,
  progress,
  height = 24,
  filledBarColor = themeProvider.colors.primaryButton.background,
  barColor = themeProvider.colors.primaryButton.contentSubtle,
  showSpinnerAt100 = true,
}: ProgressBarProps) {
  const { primary } = themeProvider.colors;
  // Only exactly 100 counts: 99.9 or 101 still draws the bar.
  if (progress === 100 && showSpinnerAt100)
    return <ActivityIndicator accessibilityLabel={label} size="small" color={primary.content} />;
  // The fill takes at least 1 percent, so 0 still shows a sliver; beyond 100 the hidden overflow
  // of the frame cuts it off. Screen readers get progress unchanged.
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={progress}
      style={[styles.bar, { height, borderColor: primary.contentSubtle, backgroundColor: barColor }]}
    >
      <View style={{ width: `${Math.max(1, progress)}%`, height: '100%', backgroundColor: filledBarColor }} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%', borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
});
