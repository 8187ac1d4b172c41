/*
 * Joins a form row with a text input whose value belongs to the parent. The input's ref is used
 * twice: here to focus it from a tap on the row, and by the parent to move on from the field
 * before.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { TextField as PlainField, type TextFieldProps as PlainFieldProps } from '@/ui/inputs/TextField';
import { useFocusFlag } from '@/ui/inputs/useFocusFlag';
import { FieldRow } from './FieldRow';

interface TextFieldProps extends Pick<PlainFieldProps, 'keyboardType' | 'autoCapitalize'> {
  ref?: Ref<TextInputInstance | null>;
  label: string;
  value: string;
  setValue: (text: string) => void;
  onSubmitEditing: () => void;
}

/** One line of text. A tap anywhere on the row begins to edit it. */
export function TextField({ ref, label, setValue, ...props }: TextFieldProps) {
  const field = useRef<TextInputInstance>(null);
  // Passes the inner input on to the parent's ref, since the input's own ref prop is taken by
  // field.
  useImperativeHandle<TextInputInstance | null, TextInputInstance | null>(ref, () => field.current);
  const [isEditing, focusHandlers] = useFocusFlag({});
  // The row is hidden from accessibility as an element, so that screen readers reach the input,
  // which carries the label itself. The final text is stored once more when editing ends.
  return (
    <FieldRow
      accessible={false}
      focusable={false}
      label={label}
      bold={isEditing}
      onPress={() => field.current?.focus()}
    >
      <PlainField
        {...props}
        {...focusHandlers}
        ref={field}
        accessibilityLabel={label}
        returnKeyType="next"
        onChangeText={setValue}
        onEndEditing={({ nativeEvent }) => setValue(nativeEvent.text)}
        style={[styles.field, { color: themeProvider.colors.primary.content }]}
      />
    </FieldRow>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, minWidth: 0, height: '100%', fontSize: themeProvider.textSizes.large },
});
