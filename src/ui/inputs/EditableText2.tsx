/*
 * Wraps TextField as a controlled field in the theme's colors that reports its text when it loses
 * the focus. What it reports is the text of the last render, so a caller that doesn't feed
 * onChangeText back into text gets the old one.
 */
import { StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { keyboard } from '@/platform/keyboard';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { TextField, type TextFieldProps } from './TextField';

interface EditableText2Props extends TextFieldProps {
  text?: string;
  /** Called when editing ends, whether or not the text has changed. */
  handleSave?: (text: string | undefined) => unknown;
  /**
   * Starts the field at 4 lines instead of 1 and leaves the return key as the platform has it,
   * where a single line shows "done".
   */
  multiLine?: boolean;
  /**
   * Undefined brings the default hint, also when EditableText passes on a placeholder it was never
   * given.
   */
  placeHolder?: string;
  large?: boolean;
}

/** An editable text without a frame or a save button. */
export function EditableText2({
  text,
  handleSave,
  multiLine = false,
  placeHolder = strings.palettes.enter_notes,
  large = false,
  style,
  ...props
}: EditableText2Props) {
  const { colors, textSizes } = themeProvider;
  return (
    <TextField
      {...props}
      value={text}
      placeholder={placeHolder}
      placeholderTextColor={colors.primary.contentSubtle}
      multiline={multiLine}
      numberOfLines={multiLine ? 4 : 1}
      returnKeyType={multiLine ? undefined : 'done'}
      onBlur={() => {
        keyboard.dismiss();
        // Runs at each blur and takes the place of an onBlur among the props, which are spread
        // before it.
        handleSave?.(text);
      }}
      style={[
        styles.field,
        {
          backgroundColor: colors.primaryInput.background,
          color: colors.primaryInput.content,
          fontSize: large ? textSizes.massive : textSizes.medium,
          // Android would center a few lines in the field.
          verticalAlign: multiLine ? 'top' : undefined,
        },
        style,
      ]}
    />
  );
}

/**
 * A minimum rather than a fixed height, so that several lines or massive letters can make the
 * field grow.
 */
const styles = StyleSheet.create({
  field: { minHeight: verticalScale(30), padding: verticalScale(8) },
});
