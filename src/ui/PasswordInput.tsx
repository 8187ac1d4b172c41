/*
 * Puts a lock icon and a masked input into one text container. The icon changes color with the
 * focus, which useFocusFlag reports. The caller's field props pass through, apart from those set
 * after them here.
 */
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { FormInput } from './FormInput';
import { PaddedIcon } from './PaddedIcon';
import type { TextFieldProps } from './TextField';
import { TextInputContainer, type TextInputContainerProps } from './TextInputContainer';
import { useFocusFlag } from './useFocusFlag';

interface PasswordInputProps extends TextFieldProps {
  containerProps?: TextInputContainerProps;
}

/** A field that stays masked whatever its caller asks for. */
export function PasswordInput({ containerProps, onFocus, onBlur, ...props }: PasswordInputProps) {
  // The caller's handlers go through the hook, since focusHandlers are spread after the props and
  // would replace them.
  const [isFocused, focusHandlers] = useFocusFlag({ onFocus, onBlur });
  const { content, contentSubtle } = themeProvider.colors.primaryInput;
  return (
    <TextInputContainer {...containerProps}>
      <PaddedIcon name="lock" size={scale(18)} color={isFocused ? content : contentSubtle} />
      <FormInput
        {...props}
        {...focusHandlers}
        secureTextEntry
        multiline={false}
        autoCapitalize="none"
        autoComplete="password"
        underlineColorAndroid="transparent"
        placeholderTextColor={contentSubtle}
      />
    </TextInputContainer>
  );
}
