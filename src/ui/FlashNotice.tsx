/*
 * Shows a short message in one of two looks, or nothing while there is no message. An error has
 * colored letters on the page's ground; other notices turn this round, with `contentImportant` as
 * the ground and letters picked to contrast with it.
 */
import { type ColorValue, StyleSheet, type TextStyle } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from './text/Text';

interface FlashNoticeProps {
  message?: string;
  isError?: boolean;
  errorColor?: ColorValue;
  errorFontWeight?: TextStyle['fontWeight'];
}

/** Where white and black contrast alike: small letters on a middle color need the better of the two. */
const lightColorPreference = 0.18;

export function FlashNotice({ message, isError = false, errorColor, errorFontWeight }: FlashNoticeProps) {
  if (!message) return null;
  const { contentImportant, background } = themeProvider.colors.primary;
  return (
    <Text
      medium
      center
      color={
        isError ? errorColor || contentImportant : contrastingHex(contentImportant, { lightColorPreference })
      }
      fontWeight={isError ? errorFontWeight : 'normal'}
      style={[styles.notice, { backgroundColor: isError ? background : contentImportant }]}
    >
      {message}
    </Text>
  );
}

/**
 * The margin centers the box: 100% less 75% leaves 25%, half of it on each side.
 */
const styles = StyleSheet.create({
  notice: { width: '75%', marginLeft: '12.5%', padding: scale(8), borderRadius: 6, overflow: 'hidden' },
});
