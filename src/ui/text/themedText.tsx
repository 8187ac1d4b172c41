/*
 * Resolves the short text properties into one style and hands it to `PlainText`. Each value is
 * looked for first in the caller's explicit property, then in the flags, then in the defaults of
 * the form. The theme is read on every call, so a render uses its current colors and sizes.
 */
import type { ColorValue, TextProps as SystemTextProps, TextStyle } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { editionTypeface } from './editionTypeface';
import { PlainText } from './PlainText';

export interface TextProps extends SystemTextProps {
  color?: ColorValue;
  primary?: boolean;
  primaryButton?: boolean;
  textSize?: number;
  /**
   * Of several size flags `huge` wins, then `medium`, then `large`; `textSize` goes before them
   * all.
   */
  huge?: boolean;
  medium?: boolean;
  large?: boolean;
  fontWeight?: TextStyle['fontWeight'];
  bold?: boolean;
  textAlign?: TextStyle['textAlign'];
  center?: boolean;
  padding?: number;
}

type Form = 'plain' | 'header' | 'alternate';

/** Draws a text whose own properties go before what its form sets. */
export function themedText(
  form: Form,
  {
    color,
    primary,
    primaryButton,
    textSize,
    huge,
    medium,
    large,
    fontWeight,
    bold,
    textAlign,
    center,
    padding,
    style,
    ...props
  }: TextProps,
) {
  const { colors, textSizes } = themeProvider;
  const defaults = formStyle(form);
  // With `||`, 0, false and an empty string count as absent. So `bold: false` leaves a header
  // bold, and `padding: 0` sets no padding.
  const resolved: TextStyle = {
    color:
      color ||
      (primary && colors.primary.content) ||
      (primaryButton && colors.primaryButton.content) ||
      defaults?.color,
    fontSize:
      textSize ||
      (huge && textSizes.huge) ||
      (medium && textSizes.medium) ||
      (large && textSizes.large) ||
      defaults?.fontSize,
    fontWeight: fontWeight || (bold && 'bold') || defaults?.fontWeight,
    textAlign: textAlign || (center && 'center') || defaults?.textAlign,
    padding: padding || undefined,
  };
  // Later styles win: the caller's `style` overrides the resolved values, and a typeface in it
  // replaces that of the edition.
  return <PlainText {...props} style={[editionTypeface(), resolved, style]} />;
}

function formStyle(form: Form): TextStyle | undefined {
  // Without defaults, values that the caller leaves out stay undefined.
  if (form === 'plain') return undefined;
  const { colors, textSizes } = themeProvider;
  const { content, contentSubtle } = colors.primary;
  return {
    color: form === 'header' ? content : contentSubtle,
    fontSize: textSizes.medium,
    fontWeight: form === 'header' ? 'bold' : 'normal',
    textAlign: 'center',
  };
}
