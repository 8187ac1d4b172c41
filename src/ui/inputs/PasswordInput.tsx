/*
 * Builds a framed password field with a lock that takes the stronger color while the field has the
 * focus. Unlike Input it keeps no reference of its own: a caller's ref goes straight to the field,
 * and a tap on the frame does nothing.
 */
import { scale } from '@/theme/scaling';
import { FormInput } from './FormInput';
import { inputColors } from './inputColors';
import { PaddedIcon } from './PaddedIcon';
import type { TextFieldProps } from './TextField';
import { TextInputContainer, type TextInputContainerProps } from './TextInputContainer';
import { useFocusFlag } from './useFocusFlag';

interface PasswordInputProps extends TextFieldProps {
  containerProps?: TextInputContainerProps;
}

/** A field that stays masked whatever its caller asks for. */
export function PasswordInput({ containerProps, onFocus, onBlur, style, ...props }: PasswordInputProps) {
  const [isFocused, focusHandlers] = useFocusFlag({ onFocus, onBlur });
  const { content, contentSubtle } = inputColors(containerProps?.fill);
  // The order of the props matters: autoComplete stands before the spread, so a caller can replace
  // it for a new password, while masking and the single line stand after it and can't be undone.
  return (
    <TextInputContainer {...containerProps}>
      <PaddedIcon name="lock" size={scale(18)} color={isFocused ? content : contentSubtle} />
      <FormInput
        autoComplete="current-password"
        {...props}
        {...focusHandlers}
        secureTextEntry
        multiline={false}
        autoCapitalize="none"
        underlineColorAndroid="transparent"
        placeholderTextColor={contentSubtle}
        style={[{ color: content }, style]}
      />
    </TextInputContainer>
  );
}
