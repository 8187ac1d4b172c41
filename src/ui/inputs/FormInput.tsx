import { StyleSheet } from 'react-native';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { host } from '@/platform/host';
import { themeProvider } from '@/theme/themeManager';
import { TextField, type TextFieldProps } from './TextField';

interface FormInputProps extends TextFieldProps {
  fontSize?: number;
}

/** The bare field inside the frame of an input. */
export const FormInput = ({ fontSize, style, ...props }: FormInputProps) => (
  <TextField
    {...props}
    style={[styles.field, { color: themeProvider.colors.primaryInput.content, fontSize }, style]}
  />
);

const styles = StyleSheet.create({
  field: {
    flex: 1,
    // A browser's field is otherwise as wide as 20 letters.
    minWidth: 0,
    height: '96%',
    // An Android phone's field keeps this distance by itself, a browser's doesn't.
    paddingVertical: runsInBrowser && host.os === 'android' ? 9 : undefined,
    borderColor: 'transparent',
    backgroundColor: 'transparent',
  },
});
