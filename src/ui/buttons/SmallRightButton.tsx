/*
 * Places a small outlined button at the right end of a row that takes the full width. While busy,
 * a spinner replaces the text, yet the button still takes presses unless `disabled` is passed too.
 */
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '../ActivityIndicator';
import { Text } from '../text/Text';

interface SmallRightButtonProps extends TouchableOpacityProps {
  text: string;
  isBusy?: boolean;
}

/** A small button at the right end of its row. */
export function SmallRightButton({ text, isBusy, style, ...props }: SmallRightButtonProps) {
  const { card } = themeProvider.colors;
  // `style` and the other props go to the button, not to the row around it, so a caller can change
  // the look but not the full width that the row takes up.
  return (
    <View style={styles.row}>
      <TouchableOpacity
        accessibilityRole="button"
        {...props}
        style={[styles.button, { borderColor: card.contentSubtle }, style]}
      >
        {isBusy ? (
          <ActivityIndicator color={card.content} />
        ) : (
          <Text center medium primary fontWeight={600}>
            {text}
          </Text>
        )}
      </TouchableOpacity>
    </View>
  );
}

/**
 * The minimum sizes keep the button from collapsing around the spinner, which may be smaller than
 * the text it replaces.
 */
const styles = StyleSheet.create({
  row: { width: '100%', alignItems: 'flex-end' },
  button: {
    minWidth: scale(72),
    minHeight: verticalScale(28),
    marginVertical: verticalScale(6),
    paddingHorizontal: scale(14),
    borderWidth: 1,
    borderRadius: 100,
    justifyContent: 'center',
  },
});
