/*
 * Puts a frame around EditableText2 and adds a save button below it while a field of several lines
 * is being edited. The typed text isn't kept here: it goes out through onChangeText, and the
 * caller has to hand it back as text, which is what gets saved. Leaving the field and pressing the
 * button both lead to the same save.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { keyboard } from '@/platform/keyboard';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SmallRightButton } from '../buttons/SmallRightButton';
import { EditableText2 } from './EditableText2';
import type { TextFieldProps } from './TextField';

interface EditableTextProps extends TextFieldProps {
  text?: string;
  /** Called when editing ends, whether or not the text has changed. */
  handleSave?: (text: string) => unknown;
  isBusy?: boolean;
  /**
   * An empty title counts as none and gives way to the translated one.
   */
  saveButtonTitle?: string;
  multiLine?: boolean;
  large?: boolean;
}

/** An editable text in a frame, with a save button while several lines are edited. */
export function EditableText({
  text = '',
  handleSave,
  isBusy = false,
  saveButtonTitle = strings.buttons.save,
  multiLine = false,
  placeholder,
  style,
  ...props
}: EditableTextProps) {
  // Becomes true on focus, and only for a field of several lines with a handler. After a save it
  // stays false until the next focus.
  const [hasSaveButton, setHasSaveButton] = useState(false);
  const save = () => {
    setHasSaveButton(false);
    handleSave?.(text);
  };
  return (
    <>
      <EditableText2
        {...props}
        text={text}
        placeHolder={placeholder}
        multiLine={multiLine}
        onFocus={() => setHasSaveButton(multiLine && !!handleSave)}
        handleSave={save}
        style={[styles.frame, { borderColor: themeProvider.colors.primaryInput.border }, style]}
      />
      {hasSaveButton && (
        <SmallRightButton
          text={saveButtonTitle || strings.buttons.save}
          isBusy={isBusy}
          onPress={() => {
            keyboard.dismiss();
            // If closing the keyboard also blurs the field, the handler gets the same text twice,
            // so it has to bear repeated calls.
            save();
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: '95%',
    paddingHorizontal: scale(8),
    paddingVertical: verticalScale(6),
    borderWidth: 1,
    fontWeight: '300',
    textAlign: 'left',
  },
});
