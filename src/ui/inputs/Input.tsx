/*
 * Builds a framed field of one line from TextInputContainer, an optional PaddedIcon and FormInput.
 * The focus flag wraps the caller's focus handlers and colors the glyph, while inputColors picks
 * colors that suit the container's fill. One internal reference serves both the tap on the frame
 * and the caller's own ref.
 */
import { useImperativeHandle, useRef } from 'react';
import { type TextInputInstance, TouchableWithoutFeedback } from 'react-native';
import { scale } from '@/theme/scaling';
import { FormInput } from './FormInput';
import { inputColors } from './inputColors';
import { PaddedIcon, type PaddedIconProps } from './PaddedIcon';
import type { TextFieldProps } from './TextField';
import { TextInputContainer, type TextInputContainerProps } from './TextInputContainer';
import { useFocusFlag } from './useFocusFlag';

interface InputProps extends TextFieldProps {
  icon?: PaddedIconProps['name'];
  /**
   * Before scaling to the screen.
   */
  iconSize?: number;
  /**
   * A color given here stays the same with and without the focus.
   */
  iconColor?: string;
  containerProps?: TextInputContainerProps;
}

/** A text field with an optional glyph. A tap anywhere on its frame focuses the field. */
export function Input({
  ref,
  icon,
  iconSize = 18,
  iconColor,
  containerProps,
  onFocus,
  onBlur,
  style,
  ...props
}: InputProps) {
  const field = useRef<TextInputInstance>(null);
  // The frame needs a reference even if the caller passes none, so the caller's ref is pointed at
  // the same field instead of being handed down.
  useImperativeHandle<TextInputInstance | null, TextInputInstance | null>(ref, () => field.current);
  const [isFocused, focusHandlers] = useFocusFlag({ onFocus, onBlur });
  const { content, contentSubtle } = inputColors(containerProps?.fill);
  // The wrapper is kept out of accessibility and of the tab order, so that screen readers and the
  // Tab key reach the field itself. Within the field, props before the spread are defaults a
  // caller can change; the focus handlers and the ref after it are fixed.
  return (
    <TouchableWithoutFeedback accessible={false} focusable={false} onPress={() => field.current?.focus()}>
      <TextInputContainer {...containerProps}>
        {icon && (
          <PaddedIcon
            name={icon}
            size={scale(iconSize)}
            color={iconColor || (isFocused ? content : contentSubtle)}
          />
        )}
        <FormInput
          placeholderTextColor={contentSubtle}
          underlineColorAndroid="transparent"
          autoCapitalize="none"
          autoCorrect={false}
          multiline={false}
          {...props}
          {...focusHandlers}
          ref={field}
          style={[{ color: content }, style]}
        />
      </TextInputContainer>
    </TouchableWithoutFeedback>
  );
}
