/*
 * A pill that shows whether it is chosen. It keeps no state of its own: the caller passes
 * `selected` and has to change it upon `onPress`. `pressedState` turns the same value into props
 * for the button.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { pressedState } from '@/ui/pressedState';
import { Text } from '@/ui/text/Text';

interface QCSelectablePillProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function QCSelectablePill({ label, selected, onPress, style }: QCSelectablePillProps) {
  const { border, content, contentSubtle } = themeProvider.colors.primary;
  // The chosen pill keeps its border, in the blue of the fill, so its size doesn't change by the
  // width of the border.
  const look = selected
    ? { borderColor: brantixColorDefs.blue, backgroundColor: brantixColorDefs.blue }
    : { borderColor: border };
  return (
    <Pressable
      role="button"
      {...pressedState(selected)}
      onPress={onPress}
      hitSlop={verticalScale(4)}
      style={[styles.pill, look, style]}
    >
      <Text large color={selected ? content : contentSubtle} style={{ fontWeight: selected ? '700' : '500' }}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * Margins don't collapse in React Native, so two pills side by side are twice `scale(4)` apart.
 */
const styles = StyleSheet.create({
  pill: {
    margin: scale(4),
    paddingVertical: verticalScale(8),
    paddingHorizontal: scale(14),
    borderWidth: 1,
    borderRadius: 20,
  },
});
