/*
 * A themed text field that hands its text over when editing ends. The parent owns the text: it has
 * to take up changes through the field's other props and pass them back as `text`, since the field
 * shows only that. Focus may bring up a save button; leaving the field or pressing the button runs
 * the same `save`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { keyboard } from '@/platform/keyboard';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SmallRightButton } from './SmallRightButton';
import { TextField, type TextFieldProps } from './TextField';

interface EditableTextProps extends TextFieldProps {
  text?: string;
  /** Called when editing ends, whether or not the text has changed. */
  handleSave?: (text: string) => unknown;
  isBusy?: boolean;
  /**
   * An empty title gives the default too: the parameter's default covers undefined, the `||` at
   * the button the rest.
   */
  saveButtonTitle?: string;
  multiLine?: boolean;
  large?: boolean;
}

export function EditableText({
  text = '',
  handleSave,
  isBusy = false,
  saveButtonTitle = strings.buttons.save,
  multiLine = false,
  placeholder = strings.palettes.enter_notes,
  large = false,
  style,
  ...props
}: EditableTextProps) {
  // True only while a multi-line field that has a `handleSave` is being edited. A single line gets
  // a 'done' key instead.
  const [hasSaveButton, setHasSaveButton] = useState(false);
  const { colors, textSizes } = themeProvider;
  // Serves both the button and `onBlur`, so `handleSave` should bear getting the same text twice.
  // The text is the one from the latest render.
  const save = () => {
    setHasSaveButton(false);
    keyboard.dismiss();
    handleSave?.(text);
  };
  return (
    <>
      <TextField
        {...props}
        value={text}
        placeholder={placeholder}
        placeholderTextColor={colors.primary.contentSubtle}
        multiline={multiLine}
        numberOfLines={multiLine ? 4 : 1}
        returnKeyType={multiLine ? undefined : 'done'}
        onFocus={() => setHasSaveButton(multiLine && !!handleSave)}
        onBlur={save}
        style={[
          styles.field,
          {
            borderColor: colors.primaryInput.border,
            backgroundColor: colors.primaryInput.background,
            color: colors.primaryInput.content,
            fontSize: large ? textSizes.massive : textSizes.medium,
            // Android would center a few lines in the field.
            verticalAlign: multiLine ? 'top' : undefined,
          },
          style,
        ]}
      />
      {hasSaveButton && (
        <SmallRightButton text={saveButtonTitle || strings.buttons.save} isBusy={isBusy} onPress={save} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    width: '95%',
    minHeight: verticalScale(30),
    paddingHorizontal: scale(8),
    paddingVertical: verticalScale(6),
    borderWidth: 1,
    fontWeight: '300',
    textAlign: 'left',
  },
});
