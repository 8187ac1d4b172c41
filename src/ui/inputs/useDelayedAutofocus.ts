import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { TextInputInstance } from 'react-native';

/** Focuses the field that takes the reference, once the screen has slid in. */
export function useDelayedAutofocus(isWanted = true): RefObject<TextInputInstance | null> {
  const field = useRef<TextInputInstance>(null);
  const onSlidIn = useEffectEvent(() => {
    if (isWanted) field.current?.focus();
  });
  useEffect(() => {
    const slidingIn = setTimeout(() => onSlidIn(), 500);
    return () => clearTimeout(slidingIn);
  }, []);
  return field;
}
