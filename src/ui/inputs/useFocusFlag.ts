import { useState } from 'react';
import type { TextInputProps } from 'react-native';

type FocusHandlers = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/** Whether a text field has the focus, with the handlers to give to the field. */
export function useFocusFlag({ onFocus, onBlur }: FocusHandlers): [boolean, FocusHandlers] {
  const [isFocused, setFocused] = useState(false);
  return [
    isFocused,
    {
      onFocus: (event) => {
        setFocused(true);
        onFocus?.(event);
      },
      onBlur: (event) => {
        setFocused(false);
        onBlur?.(event);
      },
    },
  ];
}
