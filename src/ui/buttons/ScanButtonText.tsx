/*
 * Shows the label of a scan button in the theme's content color for primary buttons, or a spinner
 * instead while it loads.
 */
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '../ActivityIndicator';
import { FittedText } from '../text/FittedText';

interface ScanButtonTextProps {
  text?: string;
  loading?: boolean;
  small?: boolean;
  style?: StyleProp<TextStyle>;
  spinnerColor?: ColorValue;
}

/** Shrinks where its button has no room for the long words of some languages. */
export function ScanButtonText({
  text = '',
  loading = false,
  small = false,
  style,
  spinnerColor,
}: ScanButtonTextProps) {
  const { colors, textSizes } = themeProvider;
  const { content } = colors.primaryButton;
  if (loading) return <ActivityIndicator color={spinnerColor || content} />;
  // Only a text with a space may take two lines. A single word is kept to one, so that it shrinks,
  // at the least to the `mini` size, and is not broken in the middle.
  return (
    <View style={styles.box}>
      <FittedText
        balance={false}
        maxLines={text.includes(' ') ? 2 : 1}
        minFontSize={textSizes.mini}
        style={[styles.text, { color: content, fontSize: small ? textSizes.medium : textSizes.large }, style]}
      >
        {text}
      </FittedText>
    </View>
  );
}

/**
 * React Native views do not shrink by default, so without `flexShrink` a long label would push
 * past its button and FittedText would not be given the narrower width.
 */
const styles = StyleSheet.create({
  box: { flexShrink: 1, minWidth: 0 },
  text: { fontWeight: 'bold', textAlign: 'center' },
});
