/*
 * Changes a number in steps of one between 0 and a maximum. The value belongs to the parent; the
 * buttons work out the next one and report it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface QuantStepperProps {
  value: number;
  /**
   * Gets a number that is already kept within bounds. At a limit the buttons still work but report
   * the same value: with max 5, More at 5 gives min(5, 6) = 5, and Less at 0 gives max(0, -1) = 0.
   */
  onChange: (newValue: number) => void;
  max: number;
}

export function QuantStepper({ value, onChange, max }: QuantStepperProps) {
  const { background, content } = themeProvider.colors.availableContent;
  return (
    <View style={[styles.row, { backgroundColor: background }]}>
      <StepButton sign="-" label="Less" onPress={() => onChange(Math.max(0, value - 1))} />
      <Text bold center textSize={themeProvider.textSizes.massive} color={content} style={styles.value}>
        {value}
      </Text>
      <StepButton sign="+" label="More" onPress={() => onChange(Math.min(max, value + 1))} />
    </View>
  );
}

interface StepButtonProps {
  sign: string;
  /**
   * Read out by screen readers in place of the bare sign.
   */
  label: string;
  onPress: () => void;
}

const StepButton = ({ sign, label, onPress }: StepButtonProps) => (
  <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.button}>
    <Text
      bold
      textSize={themeProvider.textSizes.massive}
      color={themeProvider.colors.availableContent.content}
    >
      {sign}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', borderRadius: scale(10) },
  value: { flex: 1 },
  button: { width: scale(64), minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
