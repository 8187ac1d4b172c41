/*
 * Draws a bare pressable with padding but no fill or border of its own. Plain text among the
 * children is wrapped in the themed Text, while any other content is passed through as it is.
 * While loading, a spinner takes the place of the content, but `loading` does not block presses:
 * for that the caller sets `disabled`.
 */
import { Children, type ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
} from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '../ActivityIndicator';
import { Text } from '../text/Text';

interface PlainButtonProps extends TouchableOpacityProps {
  children?: ReactNode;
  /** Text size. */
  size?: number;
  /** For the text and the spinner. */
  textStyle?: StyleProp<Omit<TextStyle, 'cursor'>>;
  loading?: boolean;
}

/**
 * `Children.toArray` drops null, undefined and booleans, so empty children count as text as well,
 * since `every` holds for an empty list. A single element among strings makes the whole content
 * count as not text, and then `size` and `textStyle` do not reach it.
 */
const isText = (content: ReactNode) =>
  Children.toArray(content).every((part) => typeof part === 'string' || typeof part === 'number');

export function PlainButton({
  children,
  size = themeProvider.textSizes.small,
  textStyle,
  loading = false,
  style,
  ...props
}: PlainButtonProps) {
  const { primary, card } = themeProvider.colors;
  const content = isText(children) ? (
    <Text center color={card.content} textSize={size} fontWeight={300} style={textStyle}>
      {children}
    </Text>
  ) : (
    children
  );
  return (
    <TouchableOpacity accessibilityRole="button" {...props} style={[styles.button, style]}>
      {loading ? <ActivityIndicator color={primary.content} style={textStyle} /> : content}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    paddingHorizontal: scale(8),
    paddingVertical: verticalScale(8),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
