/*
 * Lays out a centred column: a bold title, then a line of text and a button, each only when its
 * prop is given. It keeps no state, and a press goes straight to the caller's handler.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Text } from '@/ui/text/Text';

interface NoticeProps {
  title: string;
  text?: string;
  button?: { title: string; onPress: () => void };
  /**
   * Comes after the built-in style in the array, so it wins where both set the same property, as a
   * caller's paddingTop does.
   */
  style?: StyleProp<ViewStyle>;
}

/** Stands where there is nothing to see, and says what helps. */
export const Notice = ({ title, text, button, style }: NoticeProps) => (
  <View style={[styles.notice, style]}>
    <Text primary bold huge center>
      {title}
    </Text>
    {text && (
      <Text medium center color={themeProvider.colors.primary.contentSubtle}>
        {text}
      </Text>
    )}
    {button && (
      <SolidButton onPress={button.onPress} style={styles.button}>
        {button.title}
      </SolidButton>
    )}
  </View>
);

const styles = StyleSheet.create({
  notice: {
    width: '100%',
    alignItems: 'center',
    gap: verticalScale(12),
    paddingVertical: verticalScale(32),
    paddingHorizontal: scale(24),
  },
  button: { minWidth: scale(160) },
});
