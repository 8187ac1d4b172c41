import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { editionTypeface } from '../text/editionTypeface';

export interface TextFieldProps extends TextInputProps {
  ref?: Ref<TextInputInstance>;
}

/** The platform's text field in the edition's typeface, whatever text size the phone is set to. */
export const TextField = ({ style, ...props }: TextFieldProps) => (
  <TextInput allowFontScaling={false} {...props} style={[styles.field, editionTypeface(), style]} />
);

// Phones end a text that is too long for its line with "…" by themselves, and know no such style.
const ellipsis = runsInBrowser ? { textOverflow: 'ellipsis' } : undefined;

// Browsers draw an outline of their own around a focused field, in a style that has no width.
const styles = StyleSheet.create({ field: { outlineStyle: 'solid', outlineWidth: 0, ...ellipsis } });
