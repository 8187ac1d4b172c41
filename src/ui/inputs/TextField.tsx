import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { editionTypeface } from '../text/editionTypeface';

export interface TextFieldProps extends TextInputProps {
  ref?: Ref<TextInputInstance>;
}

/** Number pads of Arabic and Persian phones have digits and a decimal sign of their own. */
const toLatinNumber = (text: string): string =>
  text
    .replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) % 16))
    .replace('\u066b', '.');

/** The platform's text field in the edition's typeface, whatever text size the phone is set to. */
export const TextField = ({ style, onChangeText, ...props }: TextFieldProps) => (
  <TextInput
    allowFontScaling={false}
    {...props}
    onChangeText={
      props.keyboardType?.endsWith('pad') ? (text) => onChangeText?.(toLatinNumber(text)) : onChangeText
    }
    style={[styles.field, editionTypeface(), style]}
  />
);

// Phones end a text that is too long for its line with "…" by themselves, and know no such style.
const ellipsis = runsInBrowser ? { textOverflow: 'ellipsis' } : undefined;

// Browsers draw an outline of their own around a focused field, in a style that has no width.
const styles = StyleSheet.create({ field: { outlineStyle: 'solid', outlineWidth: 0, ...ellipsis } });
