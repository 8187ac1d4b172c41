/*
 * Draws a square box with a text beside it. It keeps no state: a press reports the opposite of
 * selected, and the mark changes only when the parent passes the new value back.
 */
import {
  type ColorValue,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';

interface CheckboxProps {
  selected?: boolean;
  onCheckChanged?: (selected: boolean) => void;
  text?: string;
  color?: ColorValue;
  height?: number;
  containerProps?: TouchableOpacityProps & Pick<ViewStyle, 'flexDirection' | 'alignItems' | 'justifyContent'>;
}

export function Checkbox({
  selected = false,
  onCheckChanged,
  text = '',
  color = themeProvider.colors.primary.content,
  height = 28,
  containerProps = {},
}: CheckboxProps) {
  // The layout values and the style are taken out so that the caller's style can come last. The
  // rest is spread after the checkbox's own props, so an onPress in containerProps replaces the
  // toggle.
  const {
    flexDirection = 'row',
    alignItems = 'flex-end',
    justifyContent = 'flex-end',
    style,
    ...touchProps
  } = containerProps;
  const side = scale(height);
  // With a side of 28 the mark measures 20. The borders of 2 leave 24 inside, so a gap of 2
  // remains all round.
  const markSide = (side * 5) / 7;
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      aria-checked={selected}
      onPress={() => onCheckChanged?.(!selected)}
      {...touchProps}
      style={[{ flexDirection, alignItems, justifyContent }, style]}
    >
      <View style={[styles.box, { width: side, height: side, borderColor: color }]}>
        {selected && <View style={{ width: markSide, height: markSide, backgroundColor: color }} />}
      </View>
      <Text large primary style={styles.label}>
        {text}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  label: { marginLeft: scale(8) },
});
